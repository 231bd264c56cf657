/**
 * For this many milliseconds after something new has appeared, a touch still counts as meant for what was there before.
 */
export const DOUBLE_TAP = 300;

/** In milliseconds. What has been on screen for a shorter time can't have been read yet. */
export const READING_TIME = 1000;
