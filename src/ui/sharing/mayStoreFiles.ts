import { Platform } from 'react-native';
import { DevicePermissions } from '#/app/DevicePermissions';
import { System } from '#/app/System';

const STORAGE = [
  'android.permission.WRITE_EXTERNAL_STORAGE',
  'android.permission.READ_EXTERNAL_STORAGE',
] as const;

/** From Android 13 on apps need no leave to keep files. */
export async function mayStoreFiles(): Promise<boolean> {
  const version = Number.parseInt(System.getInstance().deviceInfo.osVersion ?? '', 10);
  if (Platform.OS !== 'android' || version >= 13) return true;
  return (await DevicePermissions.requestMultiple(STORAGE))[STORAGE[0]] === 'granted';
}
