/** So long after something came up, a touch was still meant for what was there before, in milliseconds. */
export const DOUBLE_TAP = 300;
