/** The permissions that the customer has granted since the app started. */
export class DevicePermissions {
  private static instance?: DevicePermissions;

  readonly allowedPermissions = new Set<string>();

  static getInstance(): DevicePermissions {
    return (DevicePermissions.instance ??= new DevicePermissions());
  }
}
