import { i18n, textOf } from '#/i18n';

/** The name of a kind of bill, such as "Water bill". Empty for the kind "UNKNOWN", whose text is only a dash. */
export const billTypeName = (type?: string): string =>
  type === 'UNKNOWN' ? '' : textOf(i18n.bill.types, type);
