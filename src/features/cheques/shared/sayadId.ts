export const SAYAD_ID_LENGTH = 16;

export const isSayadId = (text: string): boolean => /^\d{16}$/.test(text);

/** Finds the Sayad ID in a cheque's QR code, which has several lines. */
export const readSayadId = (code: string): string | undefined =>
  code.replaceAll('\r', '').split('\n').find(isSayadId);
