/**
 * Measures what passes, in milliseconds, also while the phone sleeps: by whichever clock has gone further, since the
 * phone's own can be put back, and the one that nobody can set may rest.
 */
export function startWatch(): () => number {
  const clock = Date.now();
  const steady = performance.now();
  return () => Math.max(Date.now() - clock, performance.now() - steady);
}
