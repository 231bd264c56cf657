import type { BuildConfig } from './buildConfigTypes';

/** Reads the edition's values, which the server writes into the page: so one build serves every edition. */
function readPage(): BuildConfig {
  const element = document.getElementById('build-config');
  return element?.textContent ? (JSON.parse(element.textContent) as BuildConfig) : {};
}

export const buildConfig: BuildConfig = readPage();
export type { BuildConfig };
