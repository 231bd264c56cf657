import { System, type UpdateInfo } from '#/app/System';
import { GeneralUtils } from '#/utils/GeneralUtils';

/** The newest update for this build. Builds that only generate one-time passwords have updates of their own. */
export const getShownUpdate = (): UpdateInfo | undefined =>
  GeneralUtils.appIsOtp() ? System.getInstance().otpUpdateInfo : GeneralUtils.getUpdateInfo();
