const HOUR = 3_600_000;
const LAST_SUMMER_TIME = 2022;

/** How far Tehran was ahead of UTC: by an hour more in the summers until 2022, from 21 March to 21 September. */
function offsetOf(date: Date): number {
  const day = 100 * (date.getUTCMonth() + 1) + date.getUTCDate();
  const isSummer = date.getUTCFullYear() <= LAST_SUMMER_TIME && day >= 321 && day <= 921;
  return (isSummer ? 4.5 : 3.5) * HOUR;
}

const isMidnight = (date: Date): boolean => date.getHours() === 0 && date.getMinutes() === 0;

/** How the bank names a day without a time: by its midnight in Tehran. */
export const isBankMidnight = (date: Date): boolean => (date.getTime() + offsetOf(date)) % (24 * HOUR) === 0;

/** When a day begins at the bank. It is given as forms do, by its midnight in UTC. */
export const startOfBankDay = (day: number): number => day - offsetOf(new Date(day));

/**
 * The day on which a cheque, an instalment or a card is due. The bank names it by its midnight in Tehran, when
 * phones further west are still in the day before. A midnight of the phone's own was a day without a time.
 */
export function bankDay(date: Date): Date {
  if (isMidnight(date)) return date;
  const day = new Date(date.getTime() + offsetOf(date));
  return new Date(day.getUTCFullYear(), day.getUTCMonth(), day.getUTCDate());
}
