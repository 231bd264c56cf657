import { DAY, startOfDay } from '../calendar';
import { checkHolder } from '../cards';
import type { Customer } from '../customers';
import { toMajor } from '../ledger';
import { IBAN_CODE } from '../numbers';
import { type Access, type Call, operation } from '../operation';
import { isNameless } from '../people';
import { Refusal } from '../refusal';
import { redeemSignature } from '../signatures';
import type { Language } from '../texts';
import { redeemTicket } from '../tickets';
import type { Order } from '../TransferBook';
import { settingsOf, TRANSFER_KINDS, type TransferKind } from '../transferKinds';
import {
  assess,
  type Assessment,
  checkDetails,
  findCard,
  MOST_A_DAY,
  payIdStatusOf,
  schedule,
  TRANSFER_REASONS,
  transferNow,
} from '../transfers';

const SOURCE = { CARD: 'pan', DEPOSIT: 'depositNumber' } as const;
const DESTINATION = {
  CARD: 'destinationPan',
  DEPOSIT: 'destinationDepositNumber',
  IBAN: 'destinationIbanNumber',
} as const;
const COMMENTS = { sourceComment: 'text?', destinationComment: 'text?' } as const;
const CARD_PROOF = { pin: 'text', cvv2: 'text?', expirationDate: 'text?' } as const;
const REFERENCE = { twoPhaseReferenceCode: 'text' } as const;

/** What the final request of each kind carries besides source, destination, amount, payment id and proofs. */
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

type Input = Readonly<Record<string, unknown>>;
export type TransferCall = Call<Access, Input>;

/** Cards also pay before anybody has logged in. */
const accessOf = ({ from }: TransferKind) => (from === 'CARD' ? 'session' : 'customer');
const customerOf = ({ session, customer }: TransferCall): Customer | undefined =>
  session?.stage === 'customer' ? customer : undefined;

const reasonCodeOf = ({ reason, reasonCode }: Input): unknown =>
  reasonCode ?? (reason as { readonly code?: unknown } | undefined)?.code;

function readOrder(kind: TransferKind, input: Input): Order {
  const { amount, payId, sourceComment, destinationComment, fullName, firstName, lastName } = input as Record<
    string,
    string
  >;
  return {
    kind,
    source: String(input[SOURCE[kind.from]]),
    destination: String(input[DESTINATION[kind.to]]),
    amount: amount ?? '',
    payId,
    reasonCode: reasonCodeOf(input),
    sourceComment,
    destinationComment,
    destinationName: firstName === undefined ? fullName : `${firstName} ${lastName}`,
  };
}

/** Second factors; those "to others" aren't needed between the customer's own accounts. */
function constraintsOf({ from, to }: TransferKind, customer: Customer | undefined): readonly string[] {
  if (from === 'CARD' || !customer) return [];
  return customer.secondFactors.map((factor) =>
    factor === 'ticket' && to !== 'CARD' ? 'ticketToOthers' : factor,
  );
}

export function checkCard({ world, input, session }: TransferCall, { source }: Pick<Order, 'source'>): void {
  const { pin, cvv2, expirationDate } = input as Record<string, string | undefined>;
  const card = findCard(world, source);
  const stage = session?.stage === 'customer' ? 'private' : 'public';
  const isWhole = cvv2 !== undefined && expirationDate !== undefined;
  if (!card || (settingsOf(world).card.cvv2AndExp[stage].show && !isWhole)) {
    throw new Refusal('authentication_error');
  }
  checkHolder(card, { pin: pin ?? '', cvv2, expirationDate });
}

/** Last of all checks, since it uses the proof up. */
function checkProofs(call: TransferCall, order: Order, { isOwn }: Assessment, isScheduled = false): void {
  const { world, session, input } = call;
  if (!session) throw new Refusal('session_expire_error');
  const { kind } = order;
  const proofs = (input.constraints ?? {}) as Record<string, unknown>;
  for (const constraint of constraintsOf(kind, customerOf(call))) {
    if (constraint === 'digitalSignature') {
      redeemSignature(session, kind.service ?? '', proofs.digitalSignature, {
        [SOURCE[kind.from]]: order.source,
        [DESTINATION[kind.to]]: order.destination,
        amount: order.amount,
      });
    } else if (constraint === 'ticket' || !isOwn) {
      const service = isScheduled ? kind.scheduledService : kind.service;
      redeemTicket(world, session, service ?? '', proofs.ticket, 'invalid_ticket_error');
    }
  }
}

const ACH_HOURS = [10.75, 13.75, 18.75];

/** When the interbank system next carries what was ordered by then. */
function nextAchCycle(time: number): number {
  const today = startOfDay(time);
  const cycles = [today, today + DAY].flatMap((day) => ACH_HOURS.map((hour) => day + hour * 3_600_000));
  return cycles.find((cycle) => cycle > time) ?? today + DAY;
}

const commissionInfo = ({ commission, from: { currency } }: Assessment) => ({
  amount: toMajor(commission, currency),
  currency,
});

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
      const assessment = assess(world, order, customerOf(call));
      if (kind.from === 'CARD') checkCard(call, order);
      checkDetails(world, order, assessment);
      checkProofs(call, order, assessment);
      const { referenceNumber, amount, currency, time } = transferNow(world, order, assessment);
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

interface DateDetails {
  readonly issueDate: unknown;
  readonly payId?: string;
}

function scheduleTransfer(call: TransferCall, order: Order, dates: readonly DateDetails[]) {
  const { world } = call;
  const customer = customerOf(call);
  const assessment = assess(world, order, customer);
  for (const { payId } of dates) checkDetails(world, { ...order, payId }, assessment);
  checkProofs(call, order, assessment, true);
  if (!customer) throw new Refusal('constraint_permission_error');
  const { referenceNumber, transfers } = schedule(world, customer, order, dates);
  return {
    referenceNumber,
    amount: toMajor(assessment.amount, assessment.from.currency),
    currency: assessment.from.currency,
    commissionInfo: commissionInfo(assessment),
    subject: order.sourceComment,
    destinationComment: order.destinationComment,
    transactions: transfers.map(({ issueDate }) => ({
      estimatedTransferDate: order.kind.to === 'IBAN' ? nextAchCycle(issueDate) : issueDate,
    })),
  };
}

const HOUR = 3_600_000;

/** The ways to other banks, and when money that leaves now arrives by each of them. */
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

/** Banks that pass money on at once, by their codes in IBANs. */
const POL_BANKS = [IBAN_CODE, '012', '017', '054', '056', '057'];

const describeReasons = (language: Language) => ({
  reasons: TRANSFER_REASONS.map(([code, description]) => ({ code, description: description[language] })),
});

export const transferOperations = [
  ...Object.values(TRANSFER_KINDS).map(previewOf),
  ...(Object.keys(TRANSFER_KINDS) as (keyof typeof TRANSFER_KINDS)[]).map(executionOf),

  operation({
    method: 'POST',
    path: 'transfers/depositToDeposit/autoTransfer',
    access: 'customer',
    fields: {
      sourceDepositNumber: 'text',
      destinationDepositNumber: 'text',
      amount: 'amount',
      sourceDescription: 'text?',
      destinationDescription: 'text?',
      reasonCode: 'text?',
      constraints: 'record?',
      autoTransactionDateDetails: 'list',
    },
    answer(call) {
      const { input } = call;
      const order = {
        kind: TRANSFER_KINDS.depositToDeposit,
        source: input.sourceDepositNumber,
        destination: input.destinationDepositNumber,
        amount: input.amount,
        reasonCode: input.reasonCode,
        sourceComment: input.sourceDescription,
        destinationComment: input.destinationDescription,
      };
      return scheduleTransfer(call, order, input.autoTransactionDateDetails as DateDetails[]);
    },
  }),

  operation({
    method: 'POST',
    path: 'transfers/depositToIban/ach/autoTransfer',
    access: 'customer',
    fields: {
      depositNumber: 'text',
      destinationIbanNumber: 'text',
      fullName: 'text',
      amount: 'amount',
      ...COMMENTS,
      payId: 'text?',
      reason: 'record?',
      constraints: 'record?',
      periods: 'list',
    },
    answer(call) {
      const periods = call.input.periods as { issueDate: unknown; factorNumber?: string }[];
      const dates = periods.map(({ issueDate, factorNumber }) => ({ issueDate, payId: factorNumber }));
      return scheduleTransfer(call, readOrder(TRANSFER_KINDS.ach, call.input), dates);
    },
  }),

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
    method: 'GET',
    path: 'transfers/depositToIban/pol/activeBanks',
    access: 'session',
    answer: () => ({ activeBanks: POL_BANKS.map((code) => ({ code })) }),
  }),
];
