/** Passes on a value at most once in each span of time. */
export function atMostEvery<T>(span: number, report: (value: T) => void): (value: T) => void {
  let next = 0;
  return (value) => {
    const now = performance.now();
    if (now < next) return;
    next = now + span;
    report(value);
  };
}
