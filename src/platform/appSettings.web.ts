/** A browser has no such settings. In the demo, the panel beside the phone takes their place. */
export const openAppSettings = async (): Promise<void> => undefined;
