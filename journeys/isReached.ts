import type { Locator } from 'playwright-core';

/** Whether a tap on the element's centre reaches it, so that nothing lies over it. */
export const isReached = (target: Locator): Promise<boolean> =>
  target.evaluate((element) => {
    const { x, y, width, height } = element.getBoundingClientRect();
    return element.contains(document.elementFromPoint(x + width / 2, y + height / 2));
  });
