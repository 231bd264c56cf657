import type { Locator } from 'playwright-core';

const LOOKS = 4;

/** Waits until this has kept its place for a moment: wheels and folds take clicks amiss while they move. */
export async function standStill(target: Locator): Promise<void> {
  let place = '';
  for (let same = 0; same < LOOKS; same++) {
    await target.page().waitForTimeout(100);
    const now = JSON.stringify(await target.boundingBox());
    if (now !== place) same = 0;
    place = now;
  }
}
