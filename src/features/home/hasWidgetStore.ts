import { System } from '#/app/System';
import { PermissionUtils, Permissions } from '#/kit/utils';

/** Whether the bank has a store of widgets that this customer may enter. */
export const hasWidgetStore = (): boolean =>
  Boolean(System.getInstance().mivoServerConfigs.widgetStore?.url) &&
  PermissionUtils.userHasPermissions(Permissions.GENERATE_SSO_TOKEN);
