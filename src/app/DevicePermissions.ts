import {
  checkPermission,
  type PermissionResult,
  requestPermission,
  requestPermissions,
} from '#/platform/permissions';

const USED = [
  'android.permission.ACCESS_COARSE_LOCATION',
  'android.permission.ACCESS_FINE_LOCATION',
  'android.permission.CAMERA',
  'android.permission.READ_EXTERNAL_STORAGE',
  'android.permission.WRITE_EXTERNAL_STORAGE',
  'android.permission.READ_CONTACTS',
  'android.permission.RECORD_AUDIO',
] as const;

/**
 * The Android permissions that the customer has granted. If he withdraws one, it stays in this list until the app
 * starts again.
 */
export class DevicePermissions {
  private static instance?: DevicePermissions;

  readonly allowedPermissions = new Set<string>();

  static getInstance(): DevicePermissions {
    return (DevicePermissions.instance ??= new DevicePermissions());
  }

  static async request(permission: string): Promise<PermissionResult> {
    const result = await requestPermission(permission);
    DevicePermissions.getInstance().record({ [permission]: result });
    return result;
  }

  static async requestMultiple(permissions: readonly string[]): Promise<Record<string, PermissionResult>> {
    const results = await requestPermissions(permissions);
    DevicePermissions.getInstance().record(results);
    return results;
  }

  async init(): Promise<void> {
    const granted = await Promise.all(USED.map(checkPermission));
    USED.filter((_, index) => granted[index]).forEach((name) => this.allowedPermissions.add(name));
  }

  private record(results: Readonly<Record<string, PermissionResult>>): void {
    for (const [name, result] of Object.entries(results)) {
      if (result === 'granted') this.allowedPermissions.add(name);
    }
  }
}
