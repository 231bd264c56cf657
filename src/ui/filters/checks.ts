import { ServerConfigDefaults } from '#/app/serverConfigDefaults';
import { System } from '#/app/System';
import { i18n } from '#/i18n';
import { type DateValue, DateUtils } from '#/utils/dates/DateUtils';
import { StringUtils } from '#/utils/text/StringUtils';

type Typed = string | undefined;

const toNumber = (amount: string): number =>
  Number.parseInt(String(StringUtils.removeCommasFromAmount(amount)), 10);

/** Where the search is wrong, if anywhere; one end alone is always right. */
export const checkAmounts = (
  from: Typed,
  to: Typed,
  message = i18n.transferReport.amountRangeError,
): string | undefined => (from && to && toNumber(from) > toNumber(to) ? message : undefined);

/** Days are texts such as "2026-03-21", or times in milliseconds; both ends may be the same. */
export const checkDays = (
  from: Typed,
  to: Typed,
  message = i18n.transferReport.registerDateRangeError,
): string | undefined => (from && to && from > to ? message : undefined);

/** The day of a search that is to be shown again, in whatever form it has travelled. */
export const readDay = (value: unknown): string | undefined =>
  value ? DateUtils.toGregorianDate(value as DateValue, 'YYYY-MM-DD') : undefined;

const DAY = 86_400_000;

/** How many days one search may span. */
export const mostDays = (): number =>
  System.getInstance().mivoServerConfigs.dateRange ?? new ServerConfigDefaults().dateRange ?? 30;

/** Both are days in the Gregorian calendar. */
export const daysBetween = (from: string, to: string): number =>
  Math.abs(Date.parse(to) - Date.parse(from)) / DAY;

type Mistakes = readonly (string | false | undefined)[];

/** Of several mistakes the notice shows the one that was found last. */
export const lastOf = (...mistakes: Mistakes): string | undefined => mistakes.findLast(Boolean) || undefined;

export const firstOf = (...mistakes: Mistakes): string | undefined => mistakes.find(Boolean) || undefined;

/** The chosen day from its first moment to its last second, as the customer's clock counts it. */
export const startOfDay = (day: string): Date => new Date(`${day}T00:00:00.000`);
export const endOfDay = (day: string, milliseconds = 59): Date =>
  new Date(`${day}T23:59:59.${String(milliseconds).padStart(3, '0')}`);
