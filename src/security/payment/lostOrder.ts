import { AppConstants } from '#/app/AppConstants';
import { i18n } from '#/i18n';
import { User } from '#/models/User';
import { secureStore } from '#/platform/secureStore';
import { openInTurn } from '#/ui/overlays/unasked';
import { inTurn } from '#/utils/inTurn';
import { tellOfDoubt } from './doubt';

const KEY = AppConstants.KEY_STORE_ITEMS.ORDER_UNDER_WAY;

/** Several customers may use one phone. True when the note on this one was there before. */
async function write(cif: string, isUnderWay: boolean): Promise<boolean> {
  const noted = (await secureStore.get(KEY))?.split(',') ?? [];
  const wasUnderWay = noted.includes(cif);
  if (wasUnderWay === isUnderWay) return wasUnderWay;
  const left = isUnderWay ? [...noted, cif] : noted.filter((other) => other !== cif);
  await (left.length ? secureStore.set(KEY, left.join(',')) : secureStore.remove(KEY));
  return wasUnderWay;
}

/** Without the store nobody is told, nor is who isn't logged in. */
const change = async (cif: string | undefined, isUnderWay: boolean): Promise<boolean> =>
  cif !== undefined && inTurn(KEY, () => write(cif, isUnderWay)).catch(() => false);

/** Whose order this run of the app still waits for: he hears of its outcome. */
let awaited: string | undefined;

/** Whose order the bank hasn't answered yet: whoever closes the app meanwhile would send it again unawares. */
export const lostOrder = {
  note(cif: string | undefined): void {
    awaited = cif;
    void change(cif, true);
  },

  stopWaiting: (): void => void (awaited = undefined),

  forget: (cif: string | undefined): void => void change(cif, false),

  /** For the first page after a login. */
  async tell(): Promise<void> {
    const { cif } = User.getInstance();
    if (cif === awaited || !(await change(cif, false))) return;
    await openInTurn(
      () => tellOfDoubt({ text: i18n.paymentScreen.closedMeanwhile }),
      () => User.getInstance().cif === cif,
    );
  },
} as const;
