import { type ReactNode } from 'react';
import { View } from 'react-native';
import { Colors } from '#/theme/Colors';
import { themedStyles } from '../styles/themedStyles';

export interface DashViewProps {
  readonly color?: string;
  /** Free space before and after the line. */
  readonly margin?: number;
  readonly borderStyle?: 'dashed' | 'solid';
}

/** A thin line along the free width of a row. */
export function DashView({
  color = Colors.divider,
  margin = 5,
  borderStyle = 'dashed',
}: DashViewProps): ReactNode {
  return (
    <View aria-hidden style={[styles.window, { marginHorizontal: margin }]}>
      <View style={[styles.frame, { borderColor: color, borderStyle }]} />
    </View>
  );
}

const styles = themedStyles(() => ({
  // Phones can draw dashes only around a whole frame, so this shows the upper edge of a frame and cuts off the rest.
  window: { flex: 1, height: 1, overflow: 'hidden' },
  frame: { height: 3, borderWidth: 1 },
}));
