import { System, type UpdateInfo } from '#/app/System';
import { GeneralUtils } from '#/utils/GeneralUtils';

/** Each of the two apps has an update of its own. */
export const getShownUpdate = (): UpdateInfo | undefined =>
  GeneralUtils.appIsOtp() ? System.getInstance().otpUpdateInfo : GeneralUtils.getUpdateInfo();
