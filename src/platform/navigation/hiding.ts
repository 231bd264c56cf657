import { StyleSheet, type ViewProps } from 'react-native';

/** Fills the parent. Hidden: out of sight and reach, but still laid out: lists keep their place. */
const HIDDEN: ViewProps = {
  pointerEvents: 'none',
  accessibilityElementsHidden: true,
  importantForAccessibility: 'no-hide-descendants',
  style: [StyleSheet.absoluteFill, { opacity: 0 }],
};

const SHOWN: ViewProps = { pointerEvents: 'box-none', style: StyleSheet.absoluteFill };

export const hiding = (hidden = false): ViewProps => (hidden ? HIDDEN : SHOWN);
