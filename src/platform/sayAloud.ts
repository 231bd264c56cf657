import { AccessibilityInfo } from 'react-native';

/** Has the screen reader say a text without moving its focus, such as the result of a press. */
export const sayAloud = (text: string): void => AccessibilityInfo.announceForAccessibility(text);
