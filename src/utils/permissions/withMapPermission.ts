import { Permissions } from '#/utils/permissions/Permissions';
import { System } from '#/app/System';

/** Adds the permission for the map. The bank sends it in its configuration, not among the permissions. */
export const withMapPermission = (names: string[]): string[] =>
  System.getInstance().mivoServerConfigs.showMap ? [...names, Permissions.MAP_PERMISSION] : names;
