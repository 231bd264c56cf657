import { i18n, textOf } from '#/i18n';
import { AppConstants, DateUtils, StringUtils } from '#/kit/utils';
import { IntegratedReceiptTypes as Types } from '#/models/IntegratedReceiptTypes';
import type { IntegratedReceiptProps, Receipt, TransferReceiptInfo } from '#/models/ReceiptInfo';
import { Constants } from '#/theme/Constants';
import type { DateValue } from '#/utils/dates/DateUtils';
import { isSingleBill, isSingleSuccessfulBill } from './billTests';

/** A receipt and how it was opened. */
export type ReceiptContent = Pick<
  IntegratedReceiptProps,
  'title' | 'isAutomateTransfer' | 'automateTransferDetails'
> & {
  /** When it was opened: the time of operations whose record names none, on screen and in what is shared. */
  readonly openedAt?: Date;
} & Receipt;

interface Money {
  readonly amount?: string | number;
  readonly currency?: string;
}

function timeOf({ receiptType, receiptInfo }: Receipt): DateValue | undefined {
  switch (receiptType) {
    case Types.TRANSFER:
    case Types.LOAN:
      return receiptInfo.date;
    case Types.BILL:
    case Types.TOP_UP:
      return receiptInfo.payDate;
    case Types.CARD_LESS_CASH:
    case Types.CREDIT_DOSSIER:
    case Types.CHEQUE:
    case Types.CHARGE_GIFT_CARD:
    case Types.CLOSE_DEPOSIT:
    case Types.CHANGE_CARD_MAIN_DEPOSIT:
    case Types.OPEN_DEPOSIT:
    case Types.SMART_KESTRO:
      return undefined;
    default:
      return receiptType satisfies never;
  }
}

export function getReceiptDate(content: ReceiptContent): string {
  const { Formats, toLocaleDate, toLocaleDay, now } = DateUtils;
  const time = timeOf(content);
  if (time && content.receiptType === Types.TRANSFER && content.receiptInfo.isDay) {
    return toLocaleDay(time, Formats.simpleDate2);
  }
  return toLocaleDate(time || (content.openedAt ?? now()), Formats.fullDate5);
}

function moneyOf({ receiptType, receiptInfo }: Receipt): Money {
  switch (receiptType) {
    case Types.TOP_UP:
      return { amount: receiptInfo.appliedAmount, currency: receiptInfo.currency };
    case Types.BILL:
      return { amount: receiptInfo.totalAmount, currency: receiptInfo.currency };
    case Types.CHEQUE:
      return receiptInfo.amountDto ?? receiptInfo;
    case Types.CLOSE_DEPOSIT:
    case Types.CHANGE_CARD_MAIN_DEPOSIT:
    case Types.OPEN_DEPOSIT:
    case Types.SMART_KESTRO:
      return {};
    case Types.TRANSFER:
    case Types.LOAN:
    case Types.CARD_LESS_CASH:
    case Types.CREDIT_DOSSIER:
    case Types.CHARGE_GIFT_CARD:
      return receiptInfo;
    default:
      return receiptType satisfies never;
  }
}

/** With its thousands apart. Some kinds have no amount of their own. */
export function getReceiptAmount(receipt: Receipt): string | undefined {
  const { amount } = moneyOf(receipt);
  return StringUtils.isEmpty(amount) ? undefined : StringUtils.separateNumberWithCommas(amount);
}

export const getReceiptCurrency = (receipt: Receipt): string =>
  StringUtils.getCurrencyName(moneyOf(receipt).currency);

/** The line that says what was done. */
export function getReceiptType({
  receiptType,
  receiptInfo,
  isAutomateTransfer,
  title = '',
}: ReceiptContent): string {
  if (isAutomateTransfer) return i18n.transfer.automateTransfer.title;
  switch (receiptType) {
    case Types.TRANSFER:
      return textOf(i18n.transfer.transferTypes, receiptInfo.transferType);
    case Types.BILL:
      return isSingleBill(receiptInfo)
        ? `${i18n.paymentScreen.pay} ${textOf(i18n.bill.types, receiptInfo.allBills[0]?.type)}`
        : i18n.thirdPartyPayments.billPayment;
    case Types.CHARGE_GIFT_CARD:
    case Types.CHEQUE:
      return title;
    default:
      return i18n.integratedReceipt.types[receiptType];
  }
}

const { DEPOSIT_TO_IBAN_ACH, DEPOSIT_TO_IBAN_RTGS, DEPOSIT_TO_IBAN_POL } = AppConstants.TRANSFER.TYPES;
const ORDERED_TYPES: readonly (string | undefined)[] = [
  DEPOSIT_TO_IBAN_ACH,
  DEPOSIT_TO_IBAN_RTGS,
  DEPOSIT_TO_IBAN_POL,
];

/** Between banks a transfer is only ordered; the money moves later. */
export function getReceiptTitle(transferType?: string): string {
  const { submitted, done } = i18n.receipt.receiptStatus;
  return ORDERED_TYPES.includes(transferType) ? submitted : done;
}

/** Nothing for what has failed, or may have in part: several bills, a cheque without cover. */
export function getReceiptStatus({
  receiptType,
  receiptInfo,
  automateTransferDetails,
}: ReceiptContent): string | undefined {
  const { submitted, done } = i18n.receipt.receiptStatus;
  switch (receiptType) {
    case Types.TRANSFER:
      // Nothing has been paid before the first of its dates.
      return automateTransferDetails ? submitted : getReceiptTitle(receiptInfo.transferType);
    case Types.CARD_LESS_CASH:
      return submitted;
    case Types.CHEQUE:
      // One that was handed in may wait for its day, or have bounced.
      if (receiptInfo.chequeStatus === 'RETURNED') return undefined;
      if (receiptInfo.isCashed) return receiptInfo.chequeStatus === 'CASHED' ? done : submitted;
      return receiptInfo.isWaiting || receiptInfo.chequeStatus === 'IS_LOCKED' ? submitted : done;
    case Types.BILL:
      return isSingleSuccessfulBill(receiptInfo) ? done : undefined;
    case Types.TOP_UP:
    case Types.LOAN:
    case Types.CREDIT_DOSSIER:
    case Types.CHARGE_GIFT_CARD:
    case Types.CLOSE_DEPOSIT:
    case Types.CHANGE_CARD_MAIN_DEPOSIT:
    case Types.OPEN_DEPOSIT:
    case Types.SMART_KESTRO:
      return done;
    default:
      return receiptType satisfies never;
  }
}

interface Source {
  readonly type: string;
  readonly value: string;
}

function sourceOf({ receiptType, receiptInfo }: Receipt): Source | undefined {
  switch (receiptType) {
    case Types.TRANSFER:
      return { type: receiptInfo.sourceType, value: receiptInfo.source };
    case Types.LOAN: {
      const { source } = receiptInfo;
      if (typeof source === 'string') return { type: 'DEPOSIT', value: source };
      return 'pan' in source
        ? { type: 'CARD', value: source.pan }
        : { type: 'DEPOSIT', value: source.depositNumber };
    }
    case Types.CREDIT_DOSSIER:
      return { type: 'DEPOSIT', value: receiptInfo.source.depositNumber };
    case Types.CHARGE_GIFT_CARD:
    case Types.CARD_LESS_CASH:
      return { type: 'DEPOSIT', value: receiptInfo.depositNumber };
    case Types.TOP_UP:
    case Types.BILL:
      return receiptInfo.paymentSource;
    case Types.CHEQUE:
    case Types.CLOSE_DEPOSIT:
    case Types.CHANGE_CARD_MAIN_DEPOSIT:
    case Types.OPEN_DEPOSIT:
    case Types.SMART_KESTRO:
      return undefined;
    default:
      return receiptType satisfies never;
  }
}

export function getReceiptSource(receipt: Receipt): string | undefined {
  const source = sourceOf(receipt);
  if (!source) return undefined;
  const value = source.type === 'CARD' ? StringUtils.formatCardNumber(source.value, true) : source.value;
  return `${i18n.transfer.from}: ${Constants.LTR_CHAR}${value}`;
}

export function getReceiptReferenceNumber({ receiptType, receiptInfo }: Receipt): string {
  if (receiptType === Types.BILL && isSingleSuccessfulBill(receiptInfo)) {
    return receiptInfo.allBills[0]?.referenceNumber ?? '';
  }
  const { referenceNumber, referenceId } = receiptInfo as {
    readonly referenceNumber?: string;
    readonly referenceId?: string;
  };
  return referenceNumber || referenceId || '';
}

export const getDestinationComment = ({ destinationComment = '' }: TransferReceiptInfo): string =>
  destinationComment;
