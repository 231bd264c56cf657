import type { Page } from 'playwright-core';

export type DeviceChange = Parameters<NonNullable<Window['demoDevice']>['set']>[0];

/** What stands in for the phone's facilities, as the panel beside the phone sets it. */
export const setDevice = (page: Page, change: DeviceChange): Promise<void> =>
  page.evaluate((state) => window.demoDevice?.set(state), change);

/** Titles of what the phone shows outside the app. */
export const readNotifications = (page: Page) =>
  page.evaluate(() => window.demoDevice?.pushService.notifications.map(({ title }) => title) ?? []);
