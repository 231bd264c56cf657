import { AccessibilityInfo } from 'react-native';

/** Whether the phone reads the screen to its customer. */
export const isReadAloud = (): Promise<boolean> => AccessibilityInfo.isScreenReaderEnabled();
