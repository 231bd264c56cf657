import { AccessibilityInfo } from 'react-native';

/** Tells those who can't see it what a press has brought, without leading them away from where they are. */
export const sayAloud = (text: string): void => AccessibilityInfo.announceForAccessibility(text);
