/** The panel beside the phone serves as its settings: there is nothing to open. */
export const openAppSettings = async (): Promise<void> => undefined;
