import { AppConstants } from '#/app/AppConstants';
import { secureStore } from '#/platform/secureStore';

const { CURRENT_FIREBASE_TOKEN: CURRENT, OLD_FIREBASE_TOKEN: OLD } = AppConstants.KEY_STORE_ITEMS;

/** The push service's name for this phone. */
export interface StoredToken {
  readonly token: string;
  /** The bank has it. */
  readonly isSent: boolean;
  /** The bank was told something about it, and hasn't answered: it may have it. */
  readonly isInDoubt?: boolean;
  /** The customer for whom the bank has it, or is to have it. */
  readonly cif?: string;
}

export async function readToken(): Promise<StoredToken | undefined> {
  const stored = await secureStore.get(CURRENT);
  return stored ? (JSON.parse(stored) as StoredToken) : undefined;
}

export const keepToken = (token: StoredToken): Promise<void> =>
  secureStore.set(CURRENT, JSON.stringify(token));

export const forgetTokens = () => Promise.all([secureStore.remove(CURRENT), secureStore.remove(OLD)]);
