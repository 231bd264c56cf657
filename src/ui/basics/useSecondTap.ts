import { useEffect, useState } from 'react';
import { DOUBLE_TAP } from '#/platform/doubleTap';

let pressedAt = -Infinity;

/** For each button that is pressed. */
export const notePress = (): void => void (pressedAt = Date.now());

function measure(title: string) {
  const passed = Date.now() - pressedAt;
  // The phone's clock may have been put back meanwhile.
  return { title, wait: passed >= 0 && passed < DOUBLE_TAP ? DOUBLE_TAP - passed : 0 };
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
