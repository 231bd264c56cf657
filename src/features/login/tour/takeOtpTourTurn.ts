import { System } from '#/app/System';
import { AppConstants } from '#/kit/utils';
import { storage } from '#/platform/storage';

const { APP_OPENED_ONCE, OTP, TOURS } = AppConstants.ASYNC_STORAGE_KEYS;
const COUNT = TOURS.DISPLAY_COUNT.OTP;

/**
 * Whether this start shows the tour of the one-time passwords; if so, it is counted. The first start never shows it.
 * Later starts do, as often as the bank wants, until the customer has activated one-time passwords on this phone.
 */
export async function takeOtpTourTurn(): Promise<boolean> {
  const { internalOtpEnabled, tourConfigs } = System.getInstance().mivoServerConfigs;
  if (!internalOtpEnabled) return false;
  const [generators, isOpenedBefore, shown] = await storage.getMany([
    OTP.ACTIVE_ITEMS,
    APP_OPENED_ONCE,
    COUNT,
  ]);
  if (generators) return false;
  if (isOpenedBefore !== 'true') {
    await storage.set(APP_OPENED_ONCE, 'true');
    return false;
  }
  const count = Number(shown ?? 0);
  if (count >= (tourConfigs.displayCount?.otp ?? 1)) return false;
  await storage.set(COUNT, String(count + 1));
  return true;
}
