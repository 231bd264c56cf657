import { AppConstants } from '#/app/AppConstants';
import { i18n } from '#/i18n';
import { secureStore } from '#/platform/secureStore';
import { KeyStoreUtils } from '../customer/KeyStoreUtils';
import { inTurn } from '../inTurn';
import { localizeNumbers } from '../text/digits';
import { replacePlaceholders } from '../text/masks';

const { OTP_LOGIN_PASSWORD, OTP_PIN_TRIES } = AppConstants.KEY_STORE_ITEMS;

const FREE_TRIES = 5;
const SHORTEST_WAIT = 30_000;
const LONGEST_WAIT = 3_600_000;

interface Tries {
  readonly wrong: number;
  /** When the next one is heard. */
  readonly next: number;
}

const read = (): Promise<Tries> =>
  KeyStoreUtils.get(OTP_PIN_TRIES).then(
    (stored) => JSON.parse(stored) as Tries,
    () => ({ wrong: 0, next: 0 }),
  );

/** Each wrong one from the fifth on doubles the wait. */
const waitAfter = (wrong: number): number =>
  wrong < FREE_TRIES ? 0 : Math.min(LONGEST_WAIT, SHORTEST_WAIT * 2 ** (wrong - FREE_TRIES));

function describeWait(wait: number): string {
  const { waitSeconds, waitMinutes } = i18n.otp.authenticationScreen.login;
  const seconds = Math.ceil(wait / 1000);
  return localizeNumbers(
    seconds < 120
      ? replacePlaceholders(waitSeconds, seconds)
      : replacePlaceholders(waitMinutes, Math.ceil(seconds / 60)),
  );
}

/** Why the generators stay shut; nothing for the right PIN. @param wrongText for a PIN that may be tried again. */
export const findPinProblem = (pin: string, wrongText: string): Promise<string | undefined> =>
  inTurn(OTP_PIN_TRIES, async () => {
    const { wrong, next } = await read();
    // Nobody waits longer than he has to because the phone's clock was put back.
    const left = Math.min(next - Date.now(), waitAfter(wrong));
    if (left > 0) return describeWait(left);
    let stored: string | null;
    try {
      stored = await secureStore.get(OTP_LOGIN_PASSWORD);
    } catch {
      // Nobody knows whether it is wrong.
      return i18n.exceptions.general_error;
    }
    if (stored && stored === pin) {
      await forgetPinTries();
      return undefined;
    }
    const wait = waitAfter(wrong + 1);
    const tries: Tries = { wrong: wrong + 1, next: Date.now() + wait };
    // It is wrong also where the phone can't count.
    await KeyStoreUtils.set(OTP_PIN_TRIES, JSON.stringify(tries)).catch(() => undefined);
    return wait > 0 ? describeWait(wait) : wrongText;
  });

/** For a right PIN, and a new one. */
export const forgetPinTries = (): Promise<void> => KeyStoreUtils.remove(OTP_PIN_TRIES).catch(() => undefined);
