import type { Locator } from 'playwright-core';

const LOOKS = 4;

/** Waits until an element has stopped moving. Clicks on wheels and foldable parts go wrong while they move. */
export async function standStill(target: Locator): Promise<void> {
  let place = '';
  for (let same = 0; same < LOOKS; same++) {
    await target.page().waitForTimeout(100);
    const now = JSON.stringify(await target.boundingBox());
    if (now !== place) same = 0;
    place = now;
  }
}
