import type { BuildConfig } from './buildConfigTypes';

/** The server writes the edition's values into the page, so one page serves every edition. */
function readPage(): BuildConfig {
  const element = document.getElementById('build-config');
  return element?.textContent ? (JSON.parse(element.textContent) as BuildConfig) : {};
}

export const buildConfig: BuildConfig = readPage();
export type { BuildConfig };
