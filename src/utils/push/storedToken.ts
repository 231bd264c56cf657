import { AppConstants } from '#/app/AppConstants';
import { secureStore } from '#/platform/secureStore';

const { CURRENT_FIREBASE_TOKEN: CURRENT, OLD_FIREBASE_TOKEN: OLD } = AppConstants.KEY_STORE_ITEMS;

/** The push token, by which the push service and the bank know this phone. */
export interface StoredToken {
  readonly token: string;
  /** Whether the bank has confirmed that it has the push token. */
  readonly isSent: boolean;
  /** True if the bank hasn't answered a request about the push token. It may have the token or not. */
  readonly isInDoubt?: boolean;
  /** The customer for whom the push token is registered, or is being registered. */
  readonly cif?: string;
}

export async function readToken(): Promise<StoredToken | undefined> {
  const stored = await secureStore.get(CURRENT);
  return stored ? (JSON.parse(stored) as StoredToken) : undefined;
}

export const keepToken = (token: StoredToken): Promise<void> =>
  secureStore.set(CURRENT, JSON.stringify(token));

export const forgetTokens = () => Promise.all([secureStore.remove(CURRENT), secureStore.remove(OLD)]);
