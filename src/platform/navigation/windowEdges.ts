/**
 * What the phone's own bars take of the window, from the first screen on. The libraries' values of the start are no
 * use: a message may start the app's code long before there is a window.
 */
export const windowEdges = { top: 0, bottom: 0 };
