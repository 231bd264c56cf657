import { AppConstants } from '#/app/AppConstants';
import type { CertificateAuthority } from '#/app/DigitalSigningConfigs';
import { System } from '#/app/System';
import { User } from '#/models/User';
import { secureStore } from '#/platform/secureStore';
import { inTurn } from '#/utils/inTurn';

type Tokens = Readonly<Record<string, string | undefined>>;

const KEY = AppConstants.KEY_STORE_ITEMS.PAID_COMMISSIONS;

const tokensOf = (certificate: CertificateAuthority) =>
  System.getInstance().digitalSigningConfigs.commissionToken[certificate];

const customer = (): string => User.getInstance().cif ?? '';

const nameOf = (certificate: CertificateAuthority): string => `${certificate} ${customer()}`;

const readStored = async (): Promise<Tokens> => JSON.parse((await secureStore.get(KEY)) ?? '{}') as Tokens;

/** If the secure storage fails, the token for a paid commission is only kept in memory, until the app ends. */
const store = (name: string, token?: string): Promise<void> =>
  inTurn(KEY, async () =>
    secureStore.set(KEY, JSON.stringify({ ...(await readStored()), [name]: token })),
  ).catch(() => undefined);

/**
 * The token for a commission that the current customer has paid but not used yet. It is kept after a logout and after
 * the app has ended.
 */
export const commissionToken = {
  async get(certificate: CertificateAuthority): Promise<string | null> {
    const name = nameOf(certificate);
    const token = tokensOf(certificate)[customer()];
    return token ?? (await inTurn(KEY, readStored).catch(() => ({}) as Tokens))[name] ?? null;
  },

  keep(certificate: CertificateAuthority, token: string): Promise<void> {
    tokensOf(certificate)[customer()] = token;
    return store(nameOf(certificate), token);
  },

  drop(certificate: CertificateAuthority): Promise<void> {
    delete tokensOf(certificate)[customer()];
    return store(nameOf(certificate));
  },
} as const;
