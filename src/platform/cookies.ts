import { Platform, type TurboModule, TurboModuleRegistry } from 'react-native';

interface NetworkModule extends TurboModule {
  clearCookies(done: (removedAny: boolean) => void): void;
}

/**
 * Empties the store of cookies that requests take from, which would otherwise join the session's cookie. On Android
 * they take from none; what the system has there is of the pages inside the app, who would forget their visitors.
 */
export async function clearCookies(): Promise<void> {
  if (Platform.OS === 'android') return;
  const network = TurboModuleRegistry.getEnforcing<NetworkModule>('Networking');
  await new Promise((resolve) => network.clearCookies(resolve));
}
