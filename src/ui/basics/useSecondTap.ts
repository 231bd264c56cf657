import { useEffect, useState } from 'react';
import { DOUBLE_TAP } from '#/platform/doubleTap';
import { noteSubmission } from '#/platform/typing';

let pressedAt = -Infinity;

/** For each button that is pressed. */
export function notePress(): void {
  pressedAt = performance.now();
  noteSubmission();
}

function measure(title: string) {
  return { title, wait: Math.max(0, pressedAt + DOUBLE_TAP - performance.now()) };
}

/**
 * Whether a tap would be the second half of a double tap on another button: this one came in its place, or has got
 * another meaning, and takes no touch yet.
 */
export function useSecondTap(title: string): boolean {
  const [since, setSince] = useState(() => measure(title));
  if (since.title !== title) setSince(measure(title));
  useEffect(() => {
    if (since.wait === 0) return undefined;
    const timer = setTimeout(() => setSince({ ...since, wait: 0 }), since.wait);
    return () => clearTimeout(timer);
  }, [since]);
  return since.wait > 0;
}
