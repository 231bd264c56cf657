import { Platform, Vibration } from 'react-native';

/** A short tick under the finger; iOS has no vibration of a chosen length, so only Android does it. */
export function vibrate(pattern: number | number[]): void {
  if (Platform.OS === 'android') Vibration.vibrate(pattern);
}
