import { ThemeConfigs } from '#/app/ThemeConfigs';
import { BankStringOverlay } from './BankStringOverlay';
import type { texts } from './en';
import { loadLanguage, textsOf, type Language } from './languages';
import { mergeJSON } from './mergeJSON';
import { unflattenJSON } from './unflattenJSON';

/** The server's changes: dotted paths of the tree and their new texts. */
type LanguageChangeList = Readonly<Record<string, unknown>>;

export type Texts = typeof texts & {
  /** Only an edition's own texts can hold this section. */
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
 * All texts in the current language. Read a text at the moment it is shown: a rebuild replaces the
 * sections, and code that kept one would go on showing the old wording.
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
 * Brings the texts of the current language into memory. Start-up awaits it once the stored language is
 * known, right before `reInitI18n`; until then a browser page holds only the few texts of a failed start.
 */
export const loadTexts = (): Promise<void> => loadLanguage(currentLanguage());

reInitI18n();

/** The text for a word of the server's, such as a state; nothing for one that the app doesn't know. */
export function textOf(section: object, word: unknown): string {
  const isKnown = typeof word === 'string' && Object.hasOwn(section, word);
  const text = isKnown ? (section as Readonly<Record<string, unknown>>)[word] : undefined;
  return typeof text === 'string' ? text : '';
}
