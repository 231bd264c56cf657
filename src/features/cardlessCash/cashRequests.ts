import { endOfTomorrow } from '#/utils/dates/endOfTomorrow';
import { normalizePhoneNumber } from '#/utils/text/identityNumbers';

/** Days are Gregorian, such as "2026-03-21"; the number is as the bank keeps it, such as "989121234567". */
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

/** Of a machine's notes. */
const STEP = 10_000;
const MOBILE = /^\d{11}$/;
const MONTH = 30 * 86_400_000;

export const isPayableByMachine = (amount: string): boolean => {
  const sum = Number.parseInt(amount, 10);
  return sum >= STEP && sum % STEP === 0;
};

export const isMobileNumber = (number: string): boolean => MOBILE.test(number);

/** The customer's own midnight at the beginning of a day, or of one after it. */
function midnight(day: string, later = 0): number {
  const [year = 0, month = 1, date = 1] = day.split('-').map(Number);
  return new Date(year, month - 1, date + later).getTime();
}

/** What the bank is asked for; without dates, the last month. */
export const toQuery = ({ fromDate, toDate, ...filter }: CashFilter, now: number) => ({
  ...filter,
  fromDate: fromDate ? midnight(fromDate) : now - MONTH,
  toDate: toDate ? midnight(toDate, 1) : endOfTomorrow(now).getTime(),
});

type Mistake = 'invalidDatePeriod' | 'invalidAmountPeriod' | 'mobileNumberInvalid';

/** What the customer has to correct, by the name of its text. */
export function findMistake(filter: CashFilter): Mistake | undefined {
  const { fromDate, toDate, fromAmount, toAmount, receiverMobileNumber } = filter;
  if (toDate && (!fromDate || fromDate > toDate)) return 'invalidDatePeriod';
  if (fromAmount && toAmount && Number(fromAmount) > Number(toAmount)) return 'invalidAmountPeriod';
  if (receiverMobileNumber && !isMobileNumber(normalizePhoneNumber(receiverMobileNumber))) {
    return 'mobileNumberInvalid';
  }
  return undefined;
}

/** As the bank keeps the numbers of receivers. */
export const toBankNumber = (number: string): string => normalizePhoneNumber(number).replace(/^0/, '98');
export const fromBankNumber = (number: string): string => number.replace(/^98/, '0');
