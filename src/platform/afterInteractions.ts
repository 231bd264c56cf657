/**
 * In milliseconds. A looping animation or a busy page can keep the app from becoming idle. The callback then runs after
 * this time.
 */
const LONGEST_WAIT = 400;

/**
 * Calls back as soon as running animations leave time for it. The callback always runs, unless the returned function is
 * called first.
 */
export function afterInteractions(callback: () => unknown): () => void {
  if (typeof requestIdleCallback === 'function') {
    const handle = requestIdleCallback(() => callback(), { timeout: LONGEST_WAIT });
    return () => cancelIdleCallback(handle);
  }
  const timer = setTimeout(callback, 0);
  return () => clearTimeout(timer);
}
