import { readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import type axe from 'axe-core';
import type { Page } from 'playwright-core';
import { AccessibilityLabels } from '../src/utils/AccessibilityLabels';

const script = readFileSync(createRequire(import.meta.url).resolve('axe-core/axe.min.js'), 'utf8');

/** Some buttons go by these names in every language; what they say is their description. */
const isNamedForTests = (html: string): boolean =>
  Object.values(AccessibilityLabels).some((label) => html.includes(`aria-label="${label}"`));

/** What keeps those from using the page who read it by ear, work by keys or see little. */
export async function findBarriers(page: Page): Promise<string[]> {
  if (!(await page.evaluate(() => 'axe' in window))) await page.evaluate(script);
  const { violations } = await page.evaluate(() =>
    (window as unknown as { axe: typeof axe }).axe.run(document, { resultTypes: ['violations'] }),
  );
  return violations
    .filter(({ impact }) => impact === 'serious' || impact === 'critical')
    .flatMap(({ id, help, nodes }) =>
      nodes
        .filter(({ html }) => id !== 'label-content-name-mismatch' || !isNamedForTests(html))
        .map(({ html, failureSummary = '' }) => `${help}: ${html}\n${failureSummary}`),
    );
}
