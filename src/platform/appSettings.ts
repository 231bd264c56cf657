import { Linking } from 'react-native';

/** The app's own page in the phone's settings, where permissions are given back. */
export const openAppSettings = (): Promise<void> => Linking.openSettings();
