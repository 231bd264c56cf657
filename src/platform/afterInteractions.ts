/** A looping animation or a busy page can hold the quiet moment back; nobody waits longer than this. */
const LONGEST_WAIT = 400;

/** Calls back when running animations leave time for it. Always fires, unless the returned function is called. */
export function afterInteractions(callback: () => unknown): () => void {
  if (typeof requestIdleCallback === 'function') {
    const handle = requestIdleCallback(() => callback(), { timeout: LONGEST_WAIT });
    return () => cancelIdleCallback(handle);
  }
  const timer = setTimeout(callback, 0);
  return () => clearTimeout(timer);
}
