import { type TextStyle } from 'react-native';
import { GeneralUtils } from '#/utils/GeneralUtils';

/**
 * Style for number fields that contain words. Words follow the language's direction, while number fields are always
 * left to right.
 */
export function runningText(): TextStyle {
  const direction = GeneralUtils.isRtl() ? 'rtl' : 'ltr';
  return { direction, writingDirection: direction };
}
