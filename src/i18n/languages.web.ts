import { beforeLoading as en } from './en/beforeLoading';
import { beforeLoading as fa } from './fa/beforeLoading';
import type { Language } from './languages';
import type { TextTree } from './mergeJSON';

export type { Language };

const held: Record<Language, TextTree> = { en, fa };
const loaders = { en: () => import('./en'), fa: () => import('./fa') };

export const textsOf = (language: Language): TextTree => held[language];

/** Each language is a separate file, so that a browser loads only the one that it needs. */
export async function loadLanguage(language: Language): Promise<void> {
  held[language] = (await loaders[language]()).texts;
}
