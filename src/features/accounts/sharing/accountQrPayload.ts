export type AccountNumberKind = 'card' | 'deposit' | 'iban';

/** A number that a payer can scan. */
export interface QrItem {
  readonly type: AccountNumberKind;
  readonly value?: string;
}

/** What an account's QR code says. Other phones read it: names, order and letter case are fixed. */
export const accountQrPayload = ({ type, value }: QrItem): string => JSON.stringify({ type, value });
