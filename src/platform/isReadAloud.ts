import { AccessibilityInfo } from 'react-native';

/** Whether a screen reader is on. */
export const isReadAloud = (): Promise<boolean> => AccessibilityInfo.isScreenReaderEnabled();
