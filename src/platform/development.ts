import { buildConfig } from './buildConfig';

/** Also true on the page of a demo bank, although it is built like a release. */
export const isDevelopment = __DEV__ || buildConfig.DEVELOPMENT === 'true';

const told = new Set<string>();

/** Writes a hint to the console that saves developers a long search. Each hint is shown once. */
export function tellDevelopers(words: string): void {
  if (!isDevelopment || told.has(words)) return;
  told.add(words);
  // eslint-disable-next-line no-console
  console.info(words);
}
