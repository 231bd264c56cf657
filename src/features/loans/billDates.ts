import { i18n } from '#/i18n';
import { DateUtils } from '#/kit/utils';
import type { BillCycleRecord } from '#/models/CreditDossier';
import { startOfBankDay } from '#/utils/dates/bankDay';

export const billDay = (time?: number): string =>
  time === undefined ? '-' : DateUtils.toLocaleDay(time, DateUtils.Formats.simpleDate);

/** From the first day of a cycle to its last. */
export function describeCycle({ startCycleDate, endCycleDate }: BillCycleRecord): string {
  const { fromDate, toDate } = i18n.creditDossier;
  const from = fromDate.replace('%fromDate%', billDay(startCycleDate));
  return `${from} ${toDate.replace('%toDate%', billDay(endCycleDate))}`;
}

const DAY = 86_400_000;

/** What was bought on the first or last day of a search belongs to it, at whatever hour. */
export const searchFrom = (day?: string): string | undefined => day && String(startOfBankDay(Number(day)));
export const searchTo = (day?: string): string | undefined =>
  day && String(startOfBankDay(Number(day) + DAY) - 1);
