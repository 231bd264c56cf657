let last: Promise<unknown> = Promise.resolve();

/** For what reads a stored value, changes it and writes it back: one at a time, so that no change is lost. */
export function inTurn<Result>(step: () => Promise<Result>): Promise<Result> {
  const result = last.then(step);
  last = result.catch(() => undefined);
  return result;
}
