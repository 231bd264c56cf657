import { i18n, textOf } from '#/i18n';

/** Codes that the app doesn't know have no name. */
export const nameKartablService = (code?: string): string => textOf(i18n.kartabl.serviceNames, code);
export const nameKartablStatus = (code?: string): string => textOf(i18n.kartabl.status, code);
export const nameKartablAction = (code?: string): string => textOf(i18n.kartabl.userActions, code);
