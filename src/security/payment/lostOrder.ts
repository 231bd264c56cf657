import { AppConstants } from '#/app/AppConstants';
import { i18n } from '#/i18n';
import { User } from '#/models/User';
import { secureStore } from '#/platform/secureStore';
import { openInTurn } from '#/ui/overlays/unasked';
import { inTurn } from '#/utils/inTurn';
import { tellOfDoubt } from './doubt';

const KEY = AppConstants.KEY_STORE_ITEMS.ORDER_UNDER_WAY;

/** Whoever pays without a login has no customer number. */
const VISITOR = 'visitor';

const nameOf = (cif: string | undefined): string => cif ?? VISITOR;
const whoIsHere = (): string => nameOf(User.getInstance().cif);

/** Several customers may use one phone. */
const readNames = async (): Promise<readonly string[]> => (await secureStore.get(KEY))?.split(',') ?? [];

/** Without the store nobody is told. */
const write = (name: string, isUnderWay: boolean): Promise<void> =>
  inTurn(KEY, async () => {
    const noted = await readNames();
    if (noted.includes(name) === isUnderWay) return;
    const left = isUnderWay ? [...noted, name] : noted.filter((other) => other !== name);
    await (left.length ? secureStore.set(KEY, left.join(',')) : secureStore.remove(KEY));
  }).catch(() => undefined);

/** Whose order this run of the app still waits for: he hears of its outcome. */
let awaited: string | undefined;

/** Who has nothing left to hear, whatever the store says: nobody may be kept from paying by a note that stays. */
const informed = new Set<string>();

async function isLost(name: string): Promise<boolean> {
  if (name === awaited || informed.has(name)) return false;
  try {
    const isNoted = await inTurn(KEY, async () => (await readNames()).includes(name));
    if (!isNoted) informed.add(name);
    return isNoted;
  } catch {
    return false;
  }
}

function forget(name: string): void {
  informed.add(name);
  void write(name, false);
}

/** The note goes only now: he may have closed the app while the warning waited for its turn. */
function warn(name: string): void {
  forget(name);
  tellOfDoubt({ text: i18n.paymentScreen.closedMeanwhile });
}

/** Whose order the bank hasn't answered yet: whoever closes the app meanwhile would send it again unawares. */
export const lostOrder = {
  note(cif: string | undefined): void {
    awaited = nameOf(cif);
    informed.delete(awaited);
    void write(awaited, true);
  },

  stopWaiting: (): void => void (awaited = undefined),

  forget: (cif: string | undefined): void => forget(nameOf(cif)),

  /** For the first page after a login. */
  async tell(): Promise<void> {
    const name = whoIsHere();
    if (!(await isLost(name))) return;
    await openInTurn(
      () => warn(name),
      () => name === whoIsHere() && !informed.has(name),
    );
  },

  /** For whoever orders something before the warning had its turn. True when he has to read it first. */
  async tellFirst(): Promise<boolean> {
    const name = whoIsHere();
    const isFirst = await isLost(name);
    if (isFirst) warn(name);
    return isFirst;
  },
} as const;
