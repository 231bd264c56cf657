import { Services } from '#/network/Services';
import { Permissions } from '../permissions/Permissions';
import { PermissionUtils } from '../permissions/PermissionUtils';

const NEEDED = [Permissions.GET_USER_WIDGET_LIST, Permissions.GENERATE_SSO_TOKEN];

/** The customer's web widgets. */
export const WidgetUtils = {
  async getUserWidget() {
    if (!PermissionUtils.userHasPermissions(NEEDED)) {
      throw Object.assign(new Error('This customer has no widgets.'), { body: '' });
    }
    return Services.getWidgetList();
  },

  /** Gets the token that proves to a widget's page who the customer is. */
  async getWidgetJWTToken(clientId: string): Promise<string> {
    const { data } = await Services.getJwtTokenClientId({ clientId });
    return data.jwt;
  },
};
