import { useEffect, useState } from 'react';
import { DOUBLE_TAP } from '#/platform/doubleTap';

let pressedAt = -Infinity;

/** Every button calls it when it is pressed. */
export const notePress = (): void => void (pressedAt = Date.now());

function measure(title: string) {
  const passed = Date.now() - pressedAt;
  // `passed` is negative if the phone's clock was set back since the press.
  return { title, wait: passed >= 0 && passed < DOUBLE_TAP ? DOUBLE_TAP - passed : 0 };
}

/**
 * Whether a tap now could be the second half of a double tap on another button. True for a moment when this button has
 * just appeared or changed its title; it should ignore touches meanwhile.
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
