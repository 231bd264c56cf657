import { Platform, type TurboModule, TurboModuleRegistry } from 'react-native';

interface NetworkModule extends TurboModule {
  clearCookies(done: (removedAny: boolean) => void): void;
}

/**
 * iPhones add the cookies of this store to each request, beside the session's own cookie, so the store is emptied.
 * Android adds none to requests: its store belongs to the web pages inside the app, which would forget their visitors.
 */
export async function clearCookies(): Promise<void> {
  if (Platform.OS === 'android') return;
  const network = TurboModuleRegistry.getEnforcing<NetworkModule>('Networking');
  await new Promise((resolve) => network.clearCookies(resolve));
}
