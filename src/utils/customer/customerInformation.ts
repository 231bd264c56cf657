import { AppConstants } from '#/app/AppConstants';
import { secureStore } from '#/platform/secureStore';

export const SECTIONS = { OTP: 'OTP', MOBILE_BANK: 'MOBILE_BANK' } as const;
export const USER_TYPES = { BRANCH: 'BRANCH', BANK: 'BANK' } as const;
export type UserType = keyof typeof USER_TYPES;

/** The customers to whom the device belongs, for each half of the app. */
export interface StoredCustomers {
  MOBILE_BANK?: { BANK?: { cif: string; nationalCode: string } };
  OTP?: Partial<Record<UserType, { cif?: string }>>;
}

/** Fails when the phone doesn't say what it keeps. What is stored but makes no sense names nobody. */
export async function readInfo(): Promise<StoredCustomers> {
  const stored = await secureStore.get(AppConstants.KEY_STORE_ITEMS.CUSTOMER_INFORMATION);
  try {
    return (JSON.parse(stored || '{}') as StoredCustomers | null) ?? {};
  } catch {
    return {};
  }
}

/** An empty record when none is stored, or none readable. */
export const getInfo = (): Promise<StoredCustomers> => readInfo().catch(() => ({}));
