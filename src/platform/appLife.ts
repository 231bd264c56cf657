import { reloadAppAsync } from 'expo';
import { startActivityAsync } from 'expo-intent-launcher';
import { getEnrolledLevelAsync, SecurityLevel } from 'expo-local-authentication';
import { getNetworkStateAsync, NetworkStateType } from 'expo-network';
import { AppState, type AppStateStatus, BackHandler, I18nManager, Linking, Platform } from 'react-native';
import { findNativeModule } from './nativeModule';

export { afterInteractions } from './afterInteractions';
export type { AppStateStatus };

/** The bank's own modules; their native parts are not in this project. */
const exitModule = findNativeModule<{ exit(): void }>('ExitAppModule');
const vpnModule = findNativeModule<{ isVpnActive(): Promise<boolean> }>('VpnModule');

/** Starts the app anew, with the stored settings. */
export const restartApp = (): void => void reloadAppAsync();

/** iOS lets no app end itself but through the bank's own module. */
export function exitApp(): void {
  if (exitModule) exitModule.exit();
  else BackHandler.exitApp();
}

export function onAppStateChange(listener: (state: AppStateStatus) => void): () => void {
  const subscription = AppState.addEventListener('change', listener);
  return () => subscription.remove();
}

/** Mirrors the layout from the next start on. */
export function forceRTL(isRTL: boolean): void {
  I18nManager.allowRTL(isRTL);
  I18nManager.forceRTL(isRTL);
}

export const isScreenLockSet = async (): Promise<boolean> =>
  (await getEnrolledLevelAsync()) !== SecurityLevel.NONE;

/** False when the phone can't tell. */
export async function isVpnActive(): Promise<boolean> {
  if (vpnModule) return vpnModule.isVpnActive();
  return (await getNetworkStateAsync()).type === NetworkStateType.VPN;
}

export async function openSecuritySettings(): Promise<void> {
  if (Platform.OS === 'android') await startActivityAsync('android.settings.SECURITY_SETTINGS');
  else await Linking.openSettings();
}
