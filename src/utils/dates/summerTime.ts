const HOUR = 3_600_000;
/** Minutes from UTC of phones that still know the summer time that Iran has abolished. */
const SUMMER_OFFSET = 270;

/** Phones take long to tell, so this is asked only at the summer offset, which Afghanistan has all year. */
const isInIran = (): boolean =>
  ['Asia/Tehran', 'Iran'].includes(Intl.DateTimeFormat().resolvedOptions().timeZone);

/**
 * Such phones run an hour ahead, and people put the clock right by hand: what the phone takes for the time is
 * then an hour early.
 */
export const correctSummerTime = (time: number): number =>
  Math.abs(new Date().getTimezoneOffset()) === SUMMER_OFFSET && isInIran() ? time + HOUR : time;
