import { i18n } from '#/i18n';

type Names = Readonly<Record<string, unknown>>;

const nameOf = (names: Names, code = ''): string => {
  const name = Object.hasOwn(names, code) ? names[code] : undefined;
  return typeof name === 'string' ? name : '';
};

/** Codes that the app doesn't know have no name. */
export const nameKartablService = (code?: string): string => nameOf(i18n.kartabl.serviceNames, code);
export const nameKartablStatus = (code?: string): string => nameOf(i18n.kartabl.status, code);
export const nameKartablAction = (code?: string): string => nameOf(i18n.kartabl.userActions, code);
