export type AccountNumberKind = 'card' | 'deposit' | 'iban';

/** A number that can be shown as a QR code. */
export interface QrItem {
  readonly type: AccountNumberKind;
  readonly value?: string;
}

/**
 * The content of an account's QR code. Other phones read it, so the names, their order and the letter case must not
 * change.
 */
export const accountQrPayload = ({ type, value }: QrItem): string => JSON.stringify({ type, value });
