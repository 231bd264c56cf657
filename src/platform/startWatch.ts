/**
 * Starts a stopwatch. The returned function tells the milliseconds since then, also if the phone was asleep. It takes
 * the larger value of two clocks: the phone's time can be put back, and the other clock may stop during sleep.
 */
export function startWatch(): () => number {
  const clock = Date.now();
  const steady = performance.now();
  return () => Math.max(Date.now() - clock, performance.now() - steady);
}
