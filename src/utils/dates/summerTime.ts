const HOUR = 3_600_000;
/** The offset from UTC, in minutes, of phones that still have the summer time that Iran has abolished. */
const SUMMER_OFFSET = 270;

/**
 * Whether the phone's time zone is that of Iran. Phones take long to tell, so this is asked only if the offset from UTC
 * fits. The offset alone isn't enough, because Afghanistan has it all year.
 */
const isInIran = (): boolean =>
  ['Asia/Tehran', 'Iran'].includes(Intl.DateTimeFormat().resolvedOptions().timeZone);

/**
 * Phones that still have the abolished summer time show the time an hour ahead, so people set the clock back by hand.
 * The phone's time in UTC is then an hour early, and is corrected here.
 */
export const correctSummerTime = (time: number): number =>
  Math.abs(new Date().getTimezoneOffset()) === SUMMER_OFFSET && isInIran() ? time + HOUR : time;
