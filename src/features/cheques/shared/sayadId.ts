export const SAYAD_ID_LENGTH = 16;

export const isSayadId = (text: string): boolean => /^\d{16}$/.test(text);

/** The QR code of a cheque has several lines, of which one is its Sayad ID. */
export const readSayadId = (code: string): string | undefined =>
  code.replaceAll('\r', '').split('\n').find(isSayadId);
