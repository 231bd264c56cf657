import type { texts } from './en';
import type { TextTree } from './mergeJSON';

export type Language = 'en' | 'fa';

interface LanguageModule {
  readonly texts: typeof texts;
}

/** Phone builds contain both languages. Each is loaded when it is first needed. */
export const textsOf = (language: Language): TextTree =>
  (language === 'en' ? (require('./en') as LanguageModule) : (require('./fa') as LanguageModule)).texts;

export const loadLanguage = async (_language: Language): Promise<void> => {};
