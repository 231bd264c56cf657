import { randomBytes } from 'node:crypto';
import { admitAlone } from '../deposits';
import { toMajor } from '../ledger';
import { operation } from '../operation';
import { OUTSIDE } from '../past';
import { illegalRequest, Refusal } from '../refusal';
import { ownDeposit } from '../statement';
import { text, type Text } from '../texts';

const BOTH = ['NAMAD', 'ETEMAD'];
/** The app's names for everything that can be signed with a certificate. */
const SIGNED = [
  'twoPhaseLoginWithDigitalSignature',
  'normalTransfer',
  'depositToCardTransfer',
  'rtgsTransfer',
  'achNormalTransfer',
  'instantTransfer',
  'changeUnlimitedCardSecondPinState',
  'changeCardSecondPinState',
  'setCardSecondPin',
  'setCardFirstPin',
  'getCustomerStateInquiryDetail',
  'defineDigitalCustomer',
  'customerSignUp',
  'drawCheque',
  'sendPushResponse',
  'signatureSignableKartabl',
  'pandrelSignApi',
];

interface Fee {
  readonly description: Text;
  readonly amount: number;
}

const FEES: Readonly<Record<string, readonly Fee[]>> = {
  ISSUE_NAMAD_CERTIFICATE: [
    { description: text('صدور گواهی نماد', 'NAMAD certificate'), amount: 320_000 },
    { description: text('احراز هویت', 'Authentication'), amount: 85_000 },
  ],
  ISSUE_SMART_TRUST_CERTIFICATE: [],
};

function feesOf(service: string): readonly Fee[] {
  const fees = FEES[service];
  if (!fees) throw illegalRequest(`No certificate is called "${service}".`);
  return fees;
}

const total = (fees: readonly Fee[]): number => fees.reduce((sum, { amount }) => sum + amount, 0);

const REVOKE_REASONS = [
  'CRYPTOGRAPHIC_MODULE_THEFT',
  'DISCLOSURE_OF_PRIVATE_KEY',
  'ENCRYPTION_MODULE_BLOCKING',
  'REPLACEMENT_WITH_A_NEW_CERTIFICATE',
  'REVOCATION_OF_CERTIFICATE_PRIVILEGE',
  'MISSING_ENCRYPTION_MODULE',
  'DISCLOSURE_OF_ENCRYPTION_MODULE_PASSWORD',
  'ERROR_IN_RECORDING_INFORMATION',
  'ABUSE',
  'TERMINATION_OF_THE_OPERATION_OF_THE_CERTIFICATE_HOLDER',
];

export const signingOperations = [
  operation({
    method: 'GET',
    path: 'digitalSignature/certificateAuthorityMap',
    access: 'session',
    answer: () => Object.fromEntries(SIGNED.map((name) => [name, BOTH])),
  }),

  operation({
    method: 'POST',
    path: 'digitalSignature/generateRawData',
    access: 'session',
    fields: { serviceName: 'text?', serviceInfo: 'record?' },
    answer({ input, session, customer }) {
      if (!customer) throw new Refusal('constraint_permission_error');
      const rawData = randomBytes(24).toString('base64');
      session.toSign = { service: input.serviceName, rawData, info: input.serviceInfo };
      return { digitalSignatureInfo: { rawData } };
    },
  }),

  operation({
    method: 'POST',
    path: 'digitalSignature/confirm',
    // No login is needed here, since the signature itself proves who agrees. Customers also sign what they do in other
    // channels.
    access: 'session',
    fields: { transactionId: 'text', signature: 'text?', status: 'text' },
    answer({ world, input: { transactionId, signature, status } }) {
      if (!['ACCEPTED', 'REJECTED'].includes(status)) throw illegalRequest(`"${status}" is no answer.`);
      world.signatureRequests.answer(transactionId, status, signature);
    },
  }),

  operation({
    method: 'POST',
    path: 'digitalSignature/getLumoraCommission',
    access: 'customer',
    fields: { serviceType: 'text' },
    answer({ input, language }) {
      const fees = feesOf(input.serviceType);
      return {
        commissions: fees.map(({ description, amount }) => ({ description: description[language], amount })),
        totalAmount: total(fees),
      };
    },
  }),

  operation({
    method: 'POST',
    path: 'digitalSignature/withdrawLumoraCommission',
    access: 'customer',
    fields: { serviceType: 'text', depositNumber: 'text' },
    answer({ world, customer, input }) {
      const amount = total(feesOf(input.serviceType));
      const payer = ownDeposit(customer, input.depositNumber);
      const { number, currency, canBeSource, blocked } = payer;
      if (currency !== 'IRR') throw new Refusal('invalid_currency_error');
      if (!canBeSource) throw new Refusal('invalid_deposit_error');
      admitAlone(payer);
      if (toMajor(world.ledger.balance(number) - blocked, currency) < amount) {
        throw new Refusal('insufficient_funds_error');
      }
      world.ledger.post({
        time: world.now(),
        category: 'expense',
        text: text('کارمزد گواهی امضای دیجیتال', 'Fee for a signing certificate'),
        entries: [
          { account: number, amount: -amount },
          { account: OUTSIDE.commissions, amount },
        ],
      });
      return { commissionToken: randomBytes(12).toString('base64url') };
    },
  }),

  operation({
    method: 'POST',
    path: 'digitalSignature/revokeNamadCertificate',
    access: 'customer',
    fields: { revokeReason: 'text' },
    answer({ customer, input }) {
      if (!REVOKE_REASONS.includes(input.revokeReason)) throw illegalRequest('There is no such reason.');
      customer.certificateRevoked = input.revokeReason;
    },
  }),

  operation({
    method: 'GET',
    path: 'customers/getCustomerBriefDetail',
    access: 'customer',
    fields: { cif: 'text?' },
    answer({ customer, input, language }) {
      if (input.cif !== undefined && input.cif !== customer.cif) throw new Refusal('invalid_customer_error');
      return {
        shahabCode: `100${customer.nationalCode}001`,
        firstName: customer.firstName[language],
        lastName: customer.lastName[language],
      };
    },
  }),
];
