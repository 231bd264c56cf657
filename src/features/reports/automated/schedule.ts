import { i18n } from '#/i18n';
import type { Mistake } from '#/kit/ui';
import { DateUtils, TransferUtils } from '#/kit/utils';
import type { AutomateTransferDetails } from '#/models/TransferParams';
import { addJalaliMonths, type DateFields, toGregorianFields, toJalaliFields } from '#/platform/calendar';

export type Period = NonNullable<AutomateTransferDetails['selectedPeriod']>;

export const PERIODS: readonly Period[] = ['monthly', 'weekly', 'daily'];
const MOST_REPEATS: Readonly<Record<Period, number>> = { monthly: 12, weekly: 52, daily: 365 };

const twoDigits = (value: number): string => String(value).padStart(2, '0');

function addDays({ year, month, day }: DateFields, count: number): DateFields {
  // Calculated in UTC, which has no summer time, so that every day has 24 hours.
  const date = new Date(Date.UTC(year, month - 1, day + count));
  return { year: date.getUTCFullYear(), month: date.getUTCMonth() + 1, day: date.getUTCDate() };
}

const STEPS: Readonly<Record<Period, (start: DateFields, index: number) => DateFields>> = {
  monthly: (start, index) => toGregorianFields(addJalaliMonths(toJalaliFields(start), index)),
  weekly: (start, index) => addDays(start, 7 * index),
  daily: addDays,
};

/** The dates of the transfers as the bank needs them: midnight in the bank's time zone, whatever the phone's. */
export function calculateTiming(period: Period, startDate: string, count: number): string[] {
  const [year = 0, month = 0, day = 0] = startDate.split('-').map(Number);
  return Array.from({ length: count }, (_, index) => {
    const date = STEPS[period]({ year, month, day }, index);
    return `${date.year}-${twoDigits(date.month)}-${twoDigits(date.day)}T0:0:00+0330`;
  });
}

const countOf = (index: number, period: Period): string =>
  `${index + 1} ${i18n.transfer.automateTransfer.timing.postfix[period]}`;

export const generateWheelPickerData = (period: Period): string[] =>
  Array.from({ length: MOST_REPEATS[period] }, (_, index) => countOf(index, period));

export const generateSelectedPeriodLabel = (selectedIndex: number | undefined, period: Period): string =>
  selectedIndex === undefined ? '' : countOf(selectedIndex, period);

/** The first mistake that the customer has to correct; `undefined` if there is none. */
export function getInputsError(subject: string, startDate: string, count?: number): Mistake | undefined {
  const { countIsNotValid, startDateIsNotAfterToday } = i18n.transfer.automateTransfer.error;
  if (!subject || !startDate || count === undefined) return [i18n.general.fillAllInputs];
  const field = i18n.transfer.automateTransfer.timing.startingDate;
  if (count === 0) return [countIsNotValid, field];
  return DateUtils.resolveDate(startDate) < TransferUtils.firstPossibleDay()
    ? [startDateIsNotAfterToday, field]
    : undefined;
}
