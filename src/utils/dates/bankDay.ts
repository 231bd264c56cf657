const TEHRAN = 3.5 * 3_600_000;

const isMidnight = (date: Date): boolean => date.getHours() === 0 && date.getMinutes() === 0;

/**
 * The day on which a cheque, an instalment or a card is due. The bank names it by its midnight in Tehran, when
 * phones further west are still in the day before. A midnight of the phone's own was a day without a time.
 */
export function bankDay(date: Date): Date {
  if (isMidnight(date)) return date;
  const day = new Date(date.getTime() + TEHRAN);
  return new Date(day.getUTCFullYear(), day.getUTCMonth(), day.getUTCDate());
}
