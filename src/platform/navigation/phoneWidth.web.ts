/** Wider windows show the app as a phone in their middle. */
export const MAX_PHONE_WIDTH = 480;

export const phoneWidth = (): number => Math.min(window.innerWidth, MAX_PHONE_WIDTH);
