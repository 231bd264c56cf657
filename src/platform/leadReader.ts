import { AccessibilityInfo, type Text } from 'react-native';

/** Takes screen readers to a text. Left alone, they stay with what it covers. */
export function leadReader(text: Text | null): void {
  if (text) AccessibilityInfo.sendAccessibilityEvent(text, 'focus');
}

/** Takes them to the title of the next step, where the one before has gone under their eyes. */
export const leadReaderOn = leadReader;
