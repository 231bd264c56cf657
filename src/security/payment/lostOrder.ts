import { AppConstants } from '#/app/AppConstants';
import { i18n } from '#/i18n';
import { User } from '#/models/User';
import { secureStore } from '#/platform/secureStore';
import { openInTurn } from '#/ui/overlays/unasked';
import { inTurn } from '#/utils/inTurn';
import { tellOfDoubt } from './doubt';

const KEY = AppConstants.KEY_STORE_ITEMS.ORDER_UNDER_WAY;

/** Without the store nobody is told. */
const store = (step: () => Promise<void>): void => void inTurn(KEY, step).catch(() => undefined);

/** True once for whoever has left an order behind. */
async function take(cif: string | undefined): Promise<boolean> {
  if (!cif || (await secureStore.get(KEY)) !== cif) return false;
  await secureStore.remove(KEY);
  return true;
}

/** Whose order the bank hasn't answered yet: whoever closes the app meanwhile would send it again unawares. */
export const lostOrder = {
  note(): void {
    const { cif } = User.getInstance();
    if (cif) store(() => secureStore.set(KEY, cif));
  },

  forget: (): void => store(() => secureStore.remove(KEY)),

  /** For the first page after a login. */
  async tell(): Promise<void> {
    const { cif } = User.getInstance();
    if (!(await inTurn(KEY, () => take(cif)).catch(() => false))) return;
    await openInTurn(
      () => tellOfDoubt({ text: i18n.paymentScreen.closedMeanwhile }),
      () => User.getInstance().cif === cif,
    );
  },
} as const;
