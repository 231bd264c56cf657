import { Platform, Vibration } from 'react-native';

/** Vibrates for a moment. Only on Android, since iOS can't vibrate for a chosen time. */
export function vibrate(pattern: number | number[]): void {
  if (Platform.OS === 'android') Vibration.vibrate(pattern);
}
