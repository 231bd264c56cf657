import { StyleSheet, type ViewProps, type ViewStyle } from 'react-native';

/** Fills the parent. Hidden, it also keeps the keyboard's focus and searches of the page away, and lists keep their place. */
const HIDDEN: ViewProps = {
  pointerEvents: 'none',
  style: [StyleSheet.absoluteFill, { visibility: 'hidden' } as ViewStyle],
};

const SHOWN: ViewProps = { pointerEvents: 'box-none', style: StyleSheet.absoluteFill };

export const hiding = (hidden = false): ViewProps => (hidden ? HIDDEN : SHOWN);
