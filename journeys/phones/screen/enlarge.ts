import type { TextStyle } from 'react-native';

/** How far a text follows the letter size that the phone's owner has chosen. */
export interface Growth {
  readonly allowFontScaling?: boolean;
  readonly maxFontSizeMultiplier?: number | null;
}

/** The style of a text once its letters have grown. */
export function enlarge(style: TextStyle, { allowFontScaling, maxFontSizeMultiplier }: Growth): TextStyle {
  const { letters, os } = globalThis.phone;
  if (allowFontScaling === false || letters === 1) return style;
  const growth = Math.min(letters, maxFontSizeMultiplier || Infinity);
  const { fontSize = 14, lineHeight } = style;
  // Android limits only the letters, not their lines.
  const stretch = os === 'android' ? letters : growth;
  return { ...style, fontSize: fontSize * growth, lineHeight: lineHeight && lineHeight * stretch };
}
