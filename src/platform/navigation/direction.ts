import { I18nManager } from 'react-native';

/** Set by `forceRTL` of the last run; the whole layout follows it. */
export const isRTL = (): boolean => I18nManager.isRTL;
