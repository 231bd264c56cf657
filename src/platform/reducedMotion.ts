import { AccessibilityInfo } from 'react-native';

let reduced = false;

/** Whether the customer asked the system for less motion: then things fade, but do not move. */
export const isMotionReduced = (): boolean => reduced;

export function followReducedMotion(): void {
  const set = (value: boolean) => void (reduced = value);
  AccessibilityInfo.isReduceMotionEnabled().then(set, () => undefined);
  AccessibilityInfo.addEventListener('reduceMotionChanged', set);
}
