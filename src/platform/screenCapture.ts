import { allowScreenCaptureAsync, preventScreenCaptureAsync } from 'expo-screen-capture';

const KEY = 'protected-screen';

/** Keeps the screen out of screenshots, recordings and the list of recent apps. */
export const protectScreen = (): Promise<void> => preventScreenCaptureAsync(KEY);

export const unprotectScreen = (): Promise<void> => allowScreenCaptureAsync(KEY);
