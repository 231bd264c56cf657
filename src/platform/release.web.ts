/** Milliseconds that the customer, who has opened a page in vain, waits for it at most. */
const PATIENCE = 3000;

const SCRIPTS = /"(\/_expo\/[^"]+\.js)"/g;

/** Whether the server has a newer release than this page; it may have given up the code of this one's screens. */
export async function isOutdated(): Promise<boolean> {
  try {
    const page = await fetch(location.pathname, { cache: 'no-store', signal: AbortSignal.timeout(PATIENCE) });
    const scripts = [...(await page.text()).matchAll(SCRIPTS)];
    return scripts.some(([, path]) => !document.querySelector(`[src="${path}"], [content="${path}"]`));
  } catch {
    // Without a connection nobody knows.
    return false;
  }
}
