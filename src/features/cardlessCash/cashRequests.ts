import { endOfTomorrow } from '#/utils/dates/endOfTomorrow';
import { normalizePhoneNumber } from '#/utils/text/identityNumbers';

/** Days are Gregorian, such as "2026-03-21". The mobile number has the bank's format, such as "989121234567". */
export interface CashFilter {
  readonly depositNumber?: string;
  readonly status?: string;
  readonly title?: string;
  readonly receiverMobileNumber?: string;
  readonly fromAmount?: string;
  readonly toAmount?: string;
  readonly fromDate?: string;
  readonly toDate?: string;
}

/** Cash machines pay out multiples of this amount. */
const STEP = 10_000;
const MOBILE = /^\d{11}$/;
const MONTH = 30 * 86_400_000;

export const isPayableByMachine = (amount: string): boolean => {
  const sum = Number.parseInt(amount, 10);
  return sum >= STEP && sum % STEP === 0;
};

export const isMobileNumber = (number: string): boolean => MOBILE.test(number);

/** Midnight in the customer's time zone at the beginning of a day, or `later` days after it. */
function midnight(day: string, later = 0): number {
  const [year = 0, month = 1, date = 1] = day.split('-').map(Number);
  return new Date(year, month - 1, date + later).getTime();
}

/** The request to the bank. Without dates it covers the last month. */
export const toQuery = ({ fromDate, toDate, ...filter }: CashFilter, now: number) => ({
  ...filter,
  fromDate: fromDate ? midnight(fromDate) : now - MONTH,
  toDate: toDate ? midnight(toDate, 1) : endOfTomorrow(now).getTime(),
});

type Mistake = 'invalidDatePeriod' | 'invalidAmountPeriod' | 'mobileNumberInvalid';

/** The first mistake in the filter, as the key of its text. */
export function findMistake(filter: CashFilter): Mistake | undefined {
  const { fromDate, toDate, fromAmount, toAmount, receiverMobileNumber } = filter;
  if (toDate && (!fromDate || fromDate > toDate)) return 'invalidDatePeriod';
  if (fromAmount && toAmount && Number(fromAmount) > Number(toAmount)) return 'invalidAmountPeriod';
  if (receiverMobileNumber && !isMobileNumber(normalizePhoneNumber(receiverMobileNumber))) {
    return 'mobileNumberInvalid';
  }
  return undefined;
}

/** The bank stores receivers' mobile numbers in this format. */
export const toBankNumber = (number: string): string => normalizePhoneNumber(number).replace(/^0/, '98');
export const fromBankNumber = (number: string): string => number.replace(/^98/, '0');
