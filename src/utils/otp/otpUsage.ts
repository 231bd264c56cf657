import { AppConstants } from '#/app/AppConstants';
import { System } from '#/app/System';
import { storage } from '#/platform/storage';
import { getRemainingTimeForCurrentOtp as getRemainingTime } from './generateOtp';
import { getOtpConfig } from './otpItems';

const { LAST_OTP_USAGE_TIME, LAST_OTP_REMAIN_TIME } = AppConstants.ASYNC_STORAGE_KEYS;

/** Of the login code; without a generator codes come by SMS, and live as long as the bank says. */
export async function getOtpGenerationPeriod(): Promise<number> {
  try {
    return (await getOtpConfig(AppConstants.OTP.TYPES.MODERN_FIRST_PASSWORD)).otpGenerationPeriod;
  } catch {
    return (System.getInstance().mivoServerConfigs.ticket.timeout ?? 0) * 1000;
  }
}

/** Whole seconds until the code changes. */
export const getRemainingTimeForCurrentOtp = (period: number): number =>
  Math.floor(getRemainingTime(Date.now(), period) / 1000);

/** The bank takes a code only once, so the next login has to wait for the next code. */
export async function setOtpUsageTime(): Promise<void> {
  const remaining = getRemainingTimeForCurrentOtp(await getOtpGenerationPeriod());
  await storage
    .setMany([
      [LAST_OTP_REMAIN_TIME, String(remaining)],
      [LAST_OTP_USAGE_TIME, String(Date.now())],
    ])
    // A login that has succeeded must not fail because of this note.
    .catch(() => undefined);
}

export async function isLastOtpUsageLessThanOtpPeriod(): Promise<boolean> {
  const [usage, remaining] = await storage.getMany([LAST_OTP_USAGE_TIME, LAST_OTP_REMAIN_TIME]);
  if (!usage || !remaining) return false;
  const elapsed = Date.now() - Number(usage);
  // Below zero when the clock has been put back since: that must not lock the customer out until it catches up.
  return elapsed >= 0 && elapsed < Number(remaining) * 1000;
}
