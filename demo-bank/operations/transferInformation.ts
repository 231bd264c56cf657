import { ownBank } from '../ownBank';
import { operation } from '../operation';
import { Refusal } from '../refusal';
import { ownDeposit } from '../statement';
import type { Language } from '../texts';
import { settingsOf, TRANSFER_KINDS, type TransferKind } from '../transferKinds';
import { MOST_A_DAY, TRANSFER_REASONS } from '../transfers';
import { nextAchCycle } from './transferCalls';

const HOUR = 3_600_000;

/** The ways to send money to other banks, each with the time at which it arrives. */
const INTERBANK_WAYS: Readonly<
  Record<string, { name: 'pol' | 'ach' | 'rtgs'; arrival: (time: number) => number } | undefined>
> = {
  POL: { name: 'pol', arrival: (time) => time },
  ACH: { name: 'ach', arrival: nextAchCycle },
  RTGS: { name: 'rtgs', arrival: (time) => time + HOUR },
};

const KINDS_BY_SERVICE: Readonly<Record<string, TransferKind | undefined>> = {
  DEPOSIT_TO_DEPOSIT: TRANSFER_KINDS.depositToDeposit,
  DEPOSIT_TO_CARD: TRANSFER_KINDS.depositToCard,
  ACH: TRANSFER_KINDS.ach,
  RTGS: TRANSFER_KINDS.rtgs,
  POL: TRANSFER_KINDS.pol,
};

/** The banks that take part in instant transfers, by their codes in IBANs. */
const POL_BANKS = ['012', '017', '054', '056', '057'];

const describeReasons = (language: Language) => ({
  reasons: TRANSFER_REASONS.map(([code, description]) => ({ code, description: description[language] })),
});

/** Operations that the app calls while the customer fills in a transfer. */
export const transferInformationOperations = [
  operation({
    method: 'POST',
    path: 'transfers/inquiryAllowedReasons',
    access: 'customer',
    fields: { amount: 'amount', sourceDepositNumber: 'text', destinationDto: 'record' },
    answer({ customer, input, language }) {
      const { sourceDepositNumber, destinationDto } = input;
      if (!customer.deposits.some(({ number }) => number === sourceDepositNumber)) {
        throw new Refusal('invalid_deposit_error');
      }
      const { number, type } = destinationDto;
      if (typeof number !== 'string' || (type !== 'DEPOSIT' && type !== 'IBAN')) {
        throw new Refusal('illegal_request_error', { message: '"destinationDto" names no account.' });
      }
      return describeReasons(language);
    },
  }),

  operation({
    method: 'GET',
    path: 'transfers/reasons',
    access: 'session',
    answer: ({ language }) => describeReasons(language),
  }),

  operation({
    method: 'GET',
    path: 'transfers/commissionResult',
    access: 'session',
    fields: { serviceName: 'text' },
    answer: ({ input }) => ({ result: input.serviceName === 'DEPOSIT_TO_DEPOSIT' }),
  }),

  operation({
    method: 'POST',
    path: 'transfers/transferDetailPreview',
    access: 'customer',
    fields: { subsystemTypeList: 'list', depositNumber: 'text', amount: 'amount' },
    answer({ world, customer, input }) {
      const deposit = customer.deposits.find(({ number }) => number === input.depositNumber);
      if (!deposit) throw new Refusal('invalid_deposit_error');
      const time = world.now();
      const transferDetailPreviewList = input.subsystemTypeList.map((type) => {
        const way = INTERBANK_WAYS[String(type)];
        if (!way) throw new Refusal('illegal_request_error', { message: `"${String(type)}" is no way.` });
        const { name, arrival } = way;
        return {
          type,
          status: 'SUCCESSFUL',
          commissionAmountInfo: {
            amount: TRANSFER_KINDS[name].commission(Number(input.amount)),
            currency: deposit.currency,
          },
          estimatedTransferTime: arrival(time),
          registrationAllowed: true,
        };
      });
      return { transferDetailPreviewList };
    },
  }),

  operation({
    method: 'POST',
    path: 'transfers/information',
    access: 'customer',
    fields: { serviceNames: 'list' },
    answer: ({ world, input }) => {
      const limits = settingsOf(world).user.transfers;
      return Object.fromEntries(
        input.serviceNames.map((name) => {
          const kind = KINDS_BY_SERVICE[String(name)];
          if (!kind)
            throw new Refusal('illegal_request_error', { message: `"${String(name)}" is no service.` });
          const { limit } = kind;
          const isLeast = limit?.endsWith('Min');
          const most = { maxDailyAmount: MOST_A_DAY.DEPOSIT };
          return [
            name,
            {
              currency: 'IRR',
              minTransferAmount: limit && isLeast ? limits[limit] : undefined,
              toOwn: most,
              toOther: { ...most, maxTransferAmount: limit && !isLeast ? limits[limit] : undefined },
            },
          ];
        }),
      );
    },
  }),

  operation({
    method: 'POST',
    path: 'customers/destinationDepositInformation',
    access: 'customer',
    fields: { depositNumber: 'text' },
    answer({ customer, input }) {
      // A deposit that takes cheques needs payment IDs, so that its owner knows what each cheque was for.
      const takesCheques = ownDeposit(customer, input.depositNumber).methods.includes('CHEQUE');
      return { payIdRequirementStatus: takesCheques ? 'REQUIRED' : 'OPTIONAL' };
    },
  }),

  operation({
    method: 'GET',
    path: 'transfers/depositToIban/pol/activeBanks',
    access: 'session',
    answer: () => ({ activeBanks: [ownBank().iban, ...POL_BANKS].map((code) => ({ code })) }),
  }),
];
