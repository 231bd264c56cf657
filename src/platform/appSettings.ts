import { Linking } from 'react-native';

/** Opens the app's page in the phone's settings, where the customer can allow what he has refused. */
export const openAppSettings = (): Promise<void> => Linking.openSettings();
