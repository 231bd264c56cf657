import { StyleSheet, type ViewProps } from 'react-native';

/**
 * Fills the parent. Hidden screens can't be seen or touched but keep their layout, so that lists keep their scroll
 * position.
 */
const HIDDEN: ViewProps = {
  pointerEvents: 'none',
  accessibilityElementsHidden: true,
  importantForAccessibility: 'no-hide-descendants',
  style: [StyleSheet.absoluteFill, { opacity: 0 }],
};

const SHOWN: ViewProps = { pointerEvents: 'box-none', style: StyleSheet.absoluteFill };

export const hiding = (hidden = false): ViewProps => (hidden ? HIDDEN : SHOWN);
