import { i18n } from '#/i18n';
import { AppConstants } from '#/kit/utils';
import type { ReceiptType } from '#/models/IntegratedReceiptTypes';
import type { Receipt, ReceiptOf } from '#/models/ReceiptInfo';
import type { DateValue } from '#/utils/dates/DateUtils';
import { isSingleSuccessfulBill } from './billOutcomes';

interface Money {
  readonly amount?: string | number;
  readonly currency?: string;
}

interface Source {
  readonly type: string;
  readonly value: string;
}

/**
 * What the head of a receipt and its shared text show for one kind of receipt; null where its record has no such field.
 */
interface ReceiptKind<Info> {
  readonly time: ((info: Info) => DateValue | undefined) | null;
  readonly money: ((info: Info) => Money) | null;
  readonly source: ((info: Info) => Source) | null;
  /** The status to show, such as "Done". Undefined if the operation has failed or may have failed in part. */
  readonly status: (info: Info, isScheduled: boolean) => string | undefined;
}

const { DEPOSIT_TO_IBAN_ACH, DEPOSIT_TO_IBAN_RTGS, DEPOSIT_TO_IBAN_POL } = AppConstants.TRANSFER.TYPES;
const ORDERED_TYPES: readonly (string | undefined)[] = [
  DEPOSIT_TO_IBAN_ACH,
  DEPOSIT_TO_IBAN_RTGS,
  DEPOSIT_TO_IBAN_POL,
];

const done = (): string => i18n.receipt.receiptStatus.done;
const submitted = (): string => i18n.receipt.receiptStatus.submitted;

/** A transfer to another bank is only submitted; the money arrives later. */
export const getReceiptTitle = (transferType?: string): string =>
  ORDERED_TYPES.includes(transferType) ? submitted() : done();

const ownMoney = (info: Money): Money => info;
const fromDeposit = ({ depositNumber }: { readonly depositNumber: string }): Source => ({
  type: 'DEPOSIT',
  value: depositNumber,
});

const kinds: { readonly [Type in ReceiptType]: ReceiptKind<ReceiptOf<Type>['receiptInfo']> } = {
  transfer: {
    time: ({ date }) => date,
    money: ownMoney,
    source: ({ sourceType, source }) => ({ type: sourceType, value: source }),
    // A scheduled transfer has moved no money before its first date.
    status: ({ transferType }, isScheduled) => (isScheduled ? submitted() : getReceiptTitle(transferType)),
  },
  topUp: {
    time: ({ payDate }) => payDate,
    money: ({ appliedAmount, currency }) => ({ amount: appliedAmount, currency }),
    source: ({ paymentSource }) => paymentSource,
    status: done,
  },
  bill: {
    time: ({ payDate }) => payDate,
    money: ({ totalAmount, currency }) => ({ amount: totalAmount, currency }),
    source: ({ paymentSource }) => paymentSource,
    status: (info) => (isSingleSuccessfulBill(info) ? done() : undefined),
  },
  loan: {
    time: ({ date }) => date,
    money: ownMoney,
    source: ({ source }) => {
      if (typeof source === 'string') return { type: 'DEPOSIT', value: source };
      return 'pan' in source ? { type: 'CARD', value: source.pan } : fromDeposit(source);
    },
    // A loan at another bank is paid by a transfer, and the money arrives later.
    status: ({ loanTransferType }) => (loanTransferType === 'depositToIban' ? submitted() : done()),
  },
  cardLessCash: { time: null, money: ownMoney, source: fromDeposit, status: submitted },
  creditDossier: { time: null, money: ownMoney, source: ({ source }) => fromDeposit(source), status: done },
  cheque: {
    time: null,
    money: (info) => info.amountDto ?? info,
    source: null,
    // A cheque that was handed in may still wait for its due date, or may have bounced.
    status: ({ chequeStatus, isCashed, isWaiting }) => {
      if (chequeStatus === 'RETURNED') return undefined;
      if (isCashed) return chequeStatus === 'CASHED' ? done() : submitted();
      return isWaiting || chequeStatus === 'IS_LOCKED' ? submitted() : done();
    },
  },
  chargeGiftCard: { time: null, money: ownMoney, source: fromDeposit, status: done },
  closeDeposit: { time: null, money: null, source: null, status: done },
  changeCardMainDeposit: { time: null, money: null, source: null, status: done },
  openDeposit: { time: null, money: null, source: null, status: done },
  smartKestro: { time: null, money: null, source: null, status: done },
};

/** `receiptType` says which type `receiptInfo` has, which TypeScript can't follow here. */
export const kindOf = ({ receiptType }: Receipt): ReceiptKind<Receipt['receiptInfo']> =>
  kinds[receiptType] as ReceiptKind<Receipt['receiptInfo']>;
