import { operation } from '../operation';
import { transferNow } from '../paymentOrders';
import { isNameless } from '../people';
import { TRANSFER_KINDS, type TransferKind } from '../transferKinds';
import { assess, checkDetails, payIdStatusOf } from '../transfers';
import {
  checkCard,
  checkProofs,
  COMMENTS,
  commissionInfo,
  constraintsOf,
  customerOf,
  DESTINATION,
  type Input,
  nextAchCycle,
  readOrder,
  SOURCE,
} from './transferCalls';

const CARD_PROOF = { pin: 'text', cvv2: 'text?', expirationDate: 'text?' } as const;
const REFERENCE = { twoPhaseReferenceCode: 'text' } as const;

/**
 * The fields that the final request of each kind of transfer has, besides source, destination, amount, payment ID and
 * the customer's passwords or codes.
 */
const DETAILS = {
  cardToCard: { ...CARD_PROOF, ...REFERENCE },
  cardToDeposit: { ...CARD_PROOF, ...REFERENCE },
  cardToIban: { ...CARD_PROOF, ...REFERENCE },
  depositToDeposit: { ...COMMENTS, reasonCode: 'text?' },
  depositToCard: { ...COMMENTS, ...REFERENCE },
  ach: { fullName: 'text', sourceComment: 'text?', reason: 'record?' },
  rtgs: { firstName: 'text', lastName: 'text', sourceComment: 'text?', reason: 'record?' },
  pol: { fullName: 'text', sourceComment: 'text?', reason: 'record?' },
} as const satisfies Record<keyof typeof TRANSFER_KINDS, object>;

/** Transfers from a card are also possible without a login. */
const accessOf = ({ from }: TransferKind) => (from === 'CARD' ? 'session' : 'customer');

const previewOf = (kind: TransferKind) =>
  operation({
    method: 'POST',
    path: `transfers/${kind.path}/preview`,
    access: accessOf(kind),
    fields: {
      [SOURCE[kind.from]]: 'text',
      [DESTINATION[kind.to]]: 'text',
      amount: 'text',
      ...(kind.scheduledService ? { isAutomateTransfer: 'flag?' } : {}),
    },
    answer(call) {
      const { world, language } = call;
      const order = readOrder(kind, call.input);
      const customer = customerOf(call);
      const assessment = assess(world, order, customer);
      const { owner } = assessment.to;
      const firstName = owner.firstName[language];
      const lastName = owner.lastName[language];
      return {
        twoPhaseReferenceCode: world.transfers.keepPreview(order),
        constraints: constraintsOf(kind, customer),
        payIdStatus: payIdStatusOf(order),
        commissionInfo: commissionInfo(assessment),
        currency: assessment.from.currency,
        destination: isNameless(order.destination)
          ? undefined
          : { firstName, lastName, fullName: `${firstName} ${lastName}` },
      };
    },
  });

const executionOf = (name: keyof typeof TRANSFER_KINDS) => {
  const kind: TransferKind = TRANSFER_KINDS[name];
  return operation({
    method: 'POST',
    path: `transfers/${kind.path}/doTransfer`,
    access: accessOf(kind),
    fields: {
      [SOURCE[kind.from]]: 'text',
      [DESTINATION[kind.to]]: 'text',
      amount: 'amount',
      payId: 'text?',
      constraints: 'record?',
      ...DETAILS[name],
    },
    answer(call) {
      const { world, input } = call;
      const order = readOrder(kind, input);
      if ('twoPhaseReferenceCode' in DETAILS[name]) {
        world.transfers.redeemPreview((input as Input).twoPhaseReferenceCode, order);
      }
      const customer = customerOf(call);
      const assessment = assess(world, order, customer);
      if (kind.from === 'CARD') checkCard(call, order);
      checkDetails(world, order, assessment);
      checkProofs(call, order, assessment);
      const { referenceNumber, amount, currency, time } = transferNow(world, order, assessment, customer);
      return {
        referenceNumber,
        amount,
        currency,
        commissionInfo: commissionInfo(assessment),
        estimatedTransferDate: name === 'ach' ? nextAchCycle(time) : undefined,
      };
    },
  });
};

export const transferOperations = [
  ...Object.values(TRANSFER_KINDS).map(previewOf),
  ...(Object.keys(TRANSFER_KINDS) as (keyof typeof TRANSFER_KINDS)[]).map(executionOf),
];
