import { StyleSheet, type ViewProps, type ViewStyle } from 'react-native';

/**
 * Fills the parent. Hidden screens can't get the focus, and the browser's search doesn't find their texts. Lists keep
 * their scroll position.
 */
const HIDDEN: ViewProps = {
  pointerEvents: 'none',
  style: [StyleSheet.absoluteFill, { visibility: 'hidden' } as ViewStyle],
};

const SHOWN: ViewProps = { pointerEvents: 'box-none', style: StyleSheet.absoluteFill };

export const hiding = (hidden = false): ViewProps => (hidden ? HIDDEN : SHOWN);
