import type { Page } from 'playwright-core';

/**
 * The server has a newer release from now on, and the open page's screens no more, until it is loaded anew. Gives what
 * brings them back before.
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
