import { type TurboModule, TurboModuleRegistry } from 'react-native';

interface NetworkModule extends TurboModule {
  clearCookies(done: (removedAny: boolean) => void): void;
}

/** Empties the system's own store of cookies, which would otherwise join the session's cookie. */
export const clearCookies = (): Promise<void> =>
  new Promise((resolve) =>
    TurboModuleRegistry.getEnforcing<NetworkModule>('Networking').clearCookies(() => resolve()),
  );
