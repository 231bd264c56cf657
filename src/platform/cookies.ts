import { Platform, type TurboModule, TurboModuleRegistry } from 'react-native';

interface NetworkModule extends TurboModule {
  clearCookies(done: (removedAny: boolean) => void): void;
}

/**
 * Empties the phone's cookie store, but only on iPhones: they add its cookies to each request, beside the session
 * cookie that the app sends itself. Android adds none. There only the web pages inside the app use the store, and
 * without it they would forget the customer.
 */
export async function clearCookies(): Promise<void> {
  if (Platform.OS === 'android') return;
  const network = TurboModuleRegistry.getEnforcing<NetworkModule>('Networking');
  await new Promise((resolve) => network.clearCookies(resolve));
}
