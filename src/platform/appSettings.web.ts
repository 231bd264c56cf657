/** There are no settings to open: the panel beside the phone takes their place. */
export const openAppSettings = async (): Promise<void> => undefined;
