import { I18nManager } from 'react-native';

/** Whether the layout is mirrored, as set by `forceRTL` before this start. */
export const isRTL = (): boolean => I18nManager.isRTL;
