/** Limits how often `report` is called: at most once in `span` milliseconds. */
export function atMostEvery<T>(span: number, report: (value: T) => void): (value: T) => void {
  let next = 0;
  return (value) => {
    const now = performance.now();
    if (now < next) return;
    next = now + span;
    report(value);
  };
}
