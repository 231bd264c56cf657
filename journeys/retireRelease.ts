import type { Page } from 'playwright-core';

/**
 * Simulates a newer release on the server: the code of the open page's screens is gone until the page is reloaded.
 * Returns a function that brings it back.
 */
export async function retireRelease(page: Page): Promise<() => void> {
  const { pathname } = new URL(page.url());
  let isRetired = true;
  const bringBack = () => void (isRetired = false);
  await page.route('**/_expo/**', (route) => (isRetired ? route.fulfill({ status: 404 }) : route.fallback()));
  await page.route(
    (url) => url.pathname === pathname,
    async (route) => {
      if (route.request().resourceType() === 'document') bringBack();
      if (!isRetired) return route.fallback();
      const response = await route.fetch();
      const body = (await response.text()).replace('/index-', '/index-new-');
      return route.fulfill({ response, body });
    },
  );
  return bringBack;
}
