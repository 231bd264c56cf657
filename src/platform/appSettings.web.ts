/**
 * A browser has no settings page for the app. In the demo, tests change its permissions through
 * `window.demoDevice.set({…})`.
 */
export const openAppSettings = async (): Promise<void> => undefined;
