import { Platform } from 'react-native';
import { DevicePermissions } from '#/app/DevicePermissions';
import { System } from '#/app/System';

const STORAGE = [
  'android.permission.WRITE_EXTERNAL_STORAGE',
  'android.permission.READ_EXTERNAL_STORAGE',
] as const;

/** Whether the app may save files. It needs no permission from Android 13 on. */
export async function mayStoreFiles(): Promise<boolean> {
  const version = Number.parseInt(System.getInstance().deviceInfo.osVersion ?? '', 10);
  if (Platform.OS !== 'android' || version >= 13) return true;
  return (await DevicePermissions.requestMultiple(STORAGE))[STORAGE[0]] === 'granted';
}
