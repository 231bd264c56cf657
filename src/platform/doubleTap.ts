/** So long after something came up, a touch was still meant for what was there before, in milliseconds. */
export const DOUBLE_TAP = 300;

/** Nobody has read what stands there for a shorter time, in milliseconds. */
export const READING_TIME = 1000;
