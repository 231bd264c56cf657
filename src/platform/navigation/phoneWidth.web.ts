/** In a wider window the app has this width, in points, and is centred. */
export const MAX_PHONE_WIDTH = 480;

export const phoneWidth = (): number => Math.min(window.innerWidth, MAX_PHONE_WIDTH);
