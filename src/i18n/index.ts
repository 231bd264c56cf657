import { ThemeConfigs } from '#/app/ThemeConfigs';
import { BankStringOverlay } from './BankStringOverlay';
import type { texts } from './en';
import { loadLanguage, textsOf, type Language } from './languages';
import { mergeJSON } from './mergeJSON';
import { unflattenJSON } from './unflattenJSON';

/** Texts that the server changes: paths such as "login.signIn" with their new texts. */
type LanguageChangeList = Readonly<Record<string, unknown>>;

export type Texts = typeof texts & {
  /** Only the builds for some banks have this section. */
  readonly bankCodes?: Readonly<Record<string, { readonly name: string; readonly code: string }>>;
};

type GroupsIn<Group, Above extends string = ''> = {
  [Name in keyof Group & string]: Group[Name] extends string
    ? never
    : `${Above}${Name}` | GroupsIn<Group[Name], `${Above}${Name}.`>;
}[keyof Group & string];

/** The path of a group of texts, such as "exceptions.login". */
export type TextGroup = GroupsIn<typeof texts>;

/**
 * All texts in the current language. Read a text when you show it and don't keep sections: `reInitI18n` replaces them,
 * and a kept one would still have the old texts.
 */
export const i18n = Object.create(null) as Texts;

function currentLanguage(): Language {
  const { currentLocale, defaultLocale } = ThemeConfigs.getInstance().localeSetting;
  return (currentLocale || defaultLocale) === 'en_us' ? 'en' : 'fa';
}

export function getTranslate(changes?: LanguageChangeList | null): Texts {
  const language = currentLanguage();
  const tree = mergeJSON(textsOf(language), BankStringOverlay[language]);
  return (changes ? mergeJSON(tree, unflattenJSON(changes)) : tree) as Texts;
}

export function reInitI18n(changes: LanguageChangeList = {}): void {
  const tree = getTranslate(changes);
  for (const section of Object.keys(i18n)) {
    if (!(section in tree)) delete (i18n as Partial<Record<string, unknown>>)[section];
  }
  Object.assign(i18n, tree);
}

/**
 * Loads the texts of the current language. Called at the start, once the stored language is known and before
 * `reInitI18n`. Until then a browser page has only the texts in `beforeLoading`.
 */
export const loadTexts = (): Promise<void> => loadLanguage(currentLanguage());

reInitI18n();

/** The text for a word that the server has sent, such as a status. Empty if the app doesn't know the word. */
export function textOf(section: object, word: unknown): string {
  const isKnown = typeof word === 'string' && Object.hasOwn(section, word);
  const text = isKnown ? (section as Readonly<Record<string, unknown>>)[word] : undefined;
  return typeof text === 'string' ? text : '';
}
