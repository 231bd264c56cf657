import { Platform, type TextStyle } from 'react-native';

/** For text fields that show their focus themselves. Browsers would draw a second ring around the text. */
export const withoutFocusRing: TextStyle = Platform.OS === 'web' ? ({ outlineStyle: 'none' } as object) : {};
