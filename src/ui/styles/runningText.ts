import { type TextStyle } from 'react-native';
import { GeneralUtils } from '#/utils/GeneralUtils';

/** For number fields that hold words: these run like the language, while digits are drawn as in numbers. */
export function runningText(): TextStyle {
  const direction = GeneralUtils.isRtl() ? 'rtl' : 'ltr';
  return { direction, writingDirection: direction };
}
