import type { Page } from 'playwright-core';

export type DeviceChange = Parameters<NonNullable<Window['demoDevice']>['set']>[0];

/** Changes the phone that the browser simulates, as the demo bank's panel beside the app does. */
export const setDevice = (page: Page, change: DeviceChange): Promise<void> =>
  page.evaluate((state) => window.demoDevice?.set(state), change);

/** The titles of the notifications that the simulated phone shows outside the app. */
export const readNotifications = (page: Page) =>
  page.evaluate(() => window.demoDevice?.pushService.notifications.map(({ title }) => title) ?? []);
