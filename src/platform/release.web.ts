/** In milliseconds. A screen has failed to open, and the customer waits at most this long for the reason. */
const PATIENCE = 3000;

const SCRIPTS = /"(\/_expo\/[^"]+\.js)"/g;

/**
 * Whether the server has a newer release than this page. The server may then no longer have the code of this page's
 * screens.
 */
export async function isOutdated(): Promise<boolean> {
  try {
    const page = await fetch(location.pathname, { cache: 'no-store', signal: AbortSignal.timeout(PATIENCE) });
    const scripts = [...(await page.text()).matchAll(SCRIPTS)];
    return scripts.some(([, path]) => !document.querySelector(`[src="${path}"], [content="${path}"]`));
  } catch {
    // Without a connection the app can't find out whether there is a newer release.
    return false;
  }
}
