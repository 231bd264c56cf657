import { buildConfig } from './buildConfig';

/** Also on the page of a demo bank, which is built like a release. */
export const isDevelopment = __DEV__ || buildConfig.DEVELOPMENT === 'true';

const told = new Set<string>();

/** What would take long to find out; once is enough. */
export function tellDevelopers(words: string): void {
  if (!isDevelopment || told.has(words)) return;
  told.add(words);
  // eslint-disable-next-line no-console
  console.info(words);
}
