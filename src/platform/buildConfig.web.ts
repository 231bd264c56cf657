import type { BuildConfig } from './buildConfigTypes';

/**
 * Reads the build values of the edition (the app for one bank, with its texts and layout). The server writes them into
 * the page, so one build serves every edition.
 */
function readPage(): BuildConfig {
  const element = document.getElementById('build-config');
  return element?.textContent ? (JSON.parse(element.textContent) as BuildConfig) : {};
}

export const buildConfig: BuildConfig = readPage();
export type { BuildConfig };
