import { vibrate } from '#/platform/vibration';

/** Three short ones: a PIN or code was wrong. */
export const vibrateForError = (): void => vibrate([100, 100, 100, 100, 100, 100]);
