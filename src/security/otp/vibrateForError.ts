import { vibrate } from '#/platform/vibration';

/** Vibrates three times for a moment: a PIN or code was wrong. */
export const vibrateForError = (): void => vibrate([100, 100, 100, 100, 100, 100]);
