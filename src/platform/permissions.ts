import { type Permission, PermissionsAndroid, Platform } from 'react-native';

export type PermissionResult = 'granted' | 'denied' | 'never_ask_again';

/**
 * Permissions are Android's, by their full names, such as "android.permission.CAMERA". iOS asks the customer itself
 * when a feature is first used. So there a request always returns "granted", and a check before it never does.
 */
const isAndroid = Platform.OS === 'android';

export const checkPermission = async (name: string): Promise<boolean> =>
  isAndroid && PermissionsAndroid.check(name as Permission);

export const requestPermission = async (name: string): Promise<PermissionResult> =>
  isAndroid ? PermissionsAndroid.request(name as Permission) : 'granted';

/** Asks for all permissions in one question. Returns each result by the permission's name. */
export async function requestPermissions(
  names: readonly string[],
): Promise<Record<string, PermissionResult>> {
  if (isAndroid) return PermissionsAndroid.requestMultiple(names as Permission[]);
  return Object.fromEntries(names.map((name) => [name, 'granted']));
}
