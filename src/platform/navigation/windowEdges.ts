/**
 * Height of the phone's own bars at the top and bottom, set before the first screen renders. The libraries' initial
 * values can't be used: a push message may start the app's code long before there is a window.
 */
export const windowEdges = { top: 0, bottom: 0 };
