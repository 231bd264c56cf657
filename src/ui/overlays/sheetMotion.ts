/** How far below its place a sheet starts. */
export const START_BELOW = 500;

/** A sheet let go further down than this closes. */
export const CLOSING_PULL = 200;

/** From the moment a sheet begins to close until its owner hears of it, in milliseconds. */
export const CLOSING_TIME = 500;

/** The way out, in milliseconds. */
export const LEAVE_TIME = 200;
