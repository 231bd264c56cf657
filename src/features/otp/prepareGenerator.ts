import { readGenerator } from '#/utils/configuration/configurationReader';
import { AppConstants, GeneralUtils, OtpUtils, Services } from '#/kit/utils';
import { storage } from '#/platform/storage';
import { loadConfiguration, loadMissingConfiguration } from '../start/loadConfiguration';

const { APP_TYPE, ASYNC_STORAGE_KEYS } = AppConstants;

async function recallPinLength(): Promise<void> {
  const length = Number(await storage.get(ASYNC_STORAGE_KEYS.OTP.PASSWORD_LEN));
  if (length) OtpUtils.setPasswordLenInModel(length);
}

/** What the generator needs to know of the bank. Its own app also opens its session and hears of updates here. */
export async function prepareGenerator(isNextTry = false): Promise<void> {
  if (GeneralUtils.appIsOtp()) {
    // For a start without the bank.
    await recallPinLength().catch(() => undefined);
    await (isNextTry ? loadMissingConfiguration() : loadConfiguration());
    OtpUtils.setUpdateInfo(GeneralUtils.getUpdateInfo());
  } else {
    readGenerator(await Services.getConfigList(APP_TYPE.OTP));
  }
}
