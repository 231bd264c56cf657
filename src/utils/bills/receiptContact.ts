import { AppConstants } from '#/app/AppConstants';
import { storage } from '#/platform/storage';

/** Where the bank sends the receipts of bills and services, if the customer wants it to. */
export interface ReceiptContact {
  readonly email?: string;
  readonly phone?: string;
}

const KEY = AppConstants.ASYNC_STORAGE_KEYS.EMAIL_AND_PHONE;

/** The stored e-mail address and phone number, without empty ones. If they can't be read, gives an empty record. */
export async function readReceiptContact(): Promise<ReceiptContact> {
  try {
    const { email, phone } = JSON.parse((await storage.get(KEY)) || '{}') as ReceiptContact;
    return { ...(email && { email }), ...(phone && { phone }) };
  } catch {
    return {};
  }
}

export const saveReceiptContact = ({ email = '', phone = '' }: ReceiptContact): Promise<void> =>
  storage.set(KEY, JSON.stringify({ email, phone }));
