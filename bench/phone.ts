import type { BrowserContextOptions } from 'playwright-core';

/** The window in which everything is measured. */
export const PHONE: BrowserContextOptions = { viewport: { width: 390, height: 844 }, deviceScaleFactor: 2 };
