/** After this many milliseconds a step of `inTurn` counts as failed, and the next one starts. */
const LONGEST_STEP = 5_000;

const queues = new Map<string, Promise<void>>();

const settle = (step: Promise<unknown>): Promise<void> =>
  new Promise((resolve) => {
    const timer = setTimeout(resolve, LONGEST_STEP);
    const end = () => {
      clearTimeout(timer);
      resolve();
    };
    step.then(end, end);
  });

/**
 * Runs the steps of each `key` one after the other. For code that reads a stored value, changes it and writes it back,
 * so that no change is lost.
 */
export function inTurn<Result>(key: string, step: () => Promise<Result>): Promise<Result> {
  const before = queues.get(key) ?? Promise.resolve();
  const result = before.then(step);
  queues.set(
    key,
    before.then(() => settle(result)),
  );
  return result;
}
