import { type Permission, PermissionsAndroid, Platform } from 'react-native';

export type PermissionResult = 'granted' | 'denied' | 'never_ask_again';

/**
 * Android's permissions by their full names, such as "android.permission.CAMERA". iOS asks by itself when a
 * facility is first used: there a request is granted at once, and nothing counts as granted before.
 */
const isAndroid = Platform.OS === 'android';

export const checkPermission = async (name: string): Promise<boolean> =>
  isAndroid && PermissionsAndroid.check(name as Permission);

export const requestPermission = async (name: string): Promise<PermissionResult> =>
  isAndroid ? PermissionsAndroid.request(name as Permission) : 'granted';

/** One question for all of them; the result of each by its name. */
export async function requestPermissions(
  names: readonly string[],
): Promise<Record<string, PermissionResult>> {
  if (isAndroid) return PermissionsAndroid.requestMultiple(names as Permission[]);
  return Object.fromEntries(names.map((name) => [name, 'granted']));
}
