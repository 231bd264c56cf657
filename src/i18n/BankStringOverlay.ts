import { buildConfig } from '#/platform/buildConfig';
import type { Language } from './languages';
import type { TextTree } from './mergeJSON';

/** Texts that the bank for which this build is made changes or adds. */
export const BankStringOverlay: Readonly<Record<Language, TextTree>> = {
  en: {},
  fa: {},
  ...(JSON.parse(buildConfig.STRING_OVERLAY || '{}') as Partial<Record<Language, TextTree>>),
};
