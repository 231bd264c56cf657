import { AccessibilityInfo } from 'react-native';

let reduced = false;

/** Whether the customer has chosen reduced motion in the phone's settings. Views then fade instead of moving. */
export const isMotionReduced = (): boolean => reduced;

export function followReducedMotion(): void {
  const set = (value: boolean) => void (reduced = value);
  AccessibilityInfo.isReduceMotionEnabled().then(set, () => undefined);
  AccessibilityInfo.addEventListener('reduceMotionChanged', set);
}
