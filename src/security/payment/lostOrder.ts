import { AppConstants } from '#/app/AppConstants';
import { i18n } from '#/i18n';
import { User } from '#/models/User';
import { secureStore } from '#/platform/secureStore';
import { openInTurn } from '#/ui/overlays/unasked';
import { inTurn } from '#/utils/inTurn';
import { tellOfDoubt } from './doubt';

const KEY = AppConstants.KEY_STORE_ITEMS.ORDER_UNDER_WAY;

/** Whoever pays without a login has no customer number, and may be any customer. */
const VISITOR = 'visitor';

const nameOf = (cif: string | undefined): string => cif ?? VISITOR;

/** Behind a customer's name: a visitor has read of his order, who may have been somebody else. He has yet to himself. */
const READ_BY_VISITOR = '*';

/**
 * Who has sent an order and doesn't know its outcome. The store only follows: nobody may be kept from paying by a
 * note that it won't let go.
 */
const noted = new Set<string>();

/** An order doesn't wait any longer until the store has its note, in milliseconds. */
const LONGEST_WAIT = 300;

/** Whose order this run of the app still waits for: he hears of its outcome. */
let awaited: string | undefined;

let reading: Promise<void> | undefined;

/** What earlier runs have left: only the first order waits for the store. Without the store nobody is told. */
const readOnce = (): Promise<void> =>
  (reading ??= secureStore.get(KEY).then(
    (names) => names?.split(',').forEach((name) => noted.add(name)),
    () => void (reading = undefined),
  ));

const save = (): Promise<void> =>
  inTurn(KEY, () =>
    noted.size ? secureStore.set(KEY, [...noted].join(',')) : secureStore.remove(KEY),
  ).catch(() => undefined);

/** What whoever is here now has to read. */
function findLost(): readonly string[] {
  const { cif } = User.getInstance();
  const isMeant = (name: string): boolean =>
    cif === undefined
      ? !name.endsWith(READ_BY_VISITOR)
      : [VISITOR, cif, cif + READ_BY_VISITOR].includes(name);
  return [...noted].filter((name) => name !== awaited && isMeant(name));
}

/** The note goes when its owner reads the warning, not before: he may close the app while that waits for its turn. */
function warn(): boolean {
  const lost = findLost();
  if (!lost.length) return false;
  const isVisitor = User.getInstance().cif === undefined;
  for (const name of lost) {
    noted.delete(name);
    if (isVisitor && name !== VISITOR) noted.add(name + READ_BY_VISITOR);
  }
  void save();
  tellOfDoubt({ text: i18n.paymentScreen.closedMeanwhile });
  return true;
}

/** Whose order the bank hasn't answered yet: whoever closes the app meanwhile would send it again unawares. */
export const lostOrder = {
  /** Before the order leaves: the app may be closed in the same moment. */
  async note(cif: string | undefined): Promise<void> {
    awaited = nameOf(cif);
    noted.add(awaited);
    await Promise.race([save(), new Promise((resolve) => setTimeout(resolve, LONGEST_WAIT))]);
  },

  stopWaiting: (): void => void (awaited = undefined),

  forget(cif: string | undefined): void {
    noted.delete(nameOf(cif));
    void save();
  },

  /** Warns on the first page after a login, when it is the warning's turn. */
  async tell(): Promise<void> {
    await readOnce();
    if (findLost().length) await openInTurn(warn, () => findLost().length > 0);
  },

  /** Warns at once whoever orders something before the warning had its turn. True when he has to read it first. */
  async tellFirst(): Promise<boolean> {
    await readOnce();
    return warn();
  },
} as const;
