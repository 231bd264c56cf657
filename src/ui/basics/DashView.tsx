import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Colors } from '#/theme/Colors';

export interface DashViewProps {
  readonly color?: string;
  /** Free space before and after the line. */
  readonly margin?: number;
  readonly thickness?: number;
  readonly borderStyle?: 'dashed' | 'solid';
}

/** A line along the free width of a row. */
export function DashView({
  color = Colors.divider,
  margin = 5,
  thickness = 1,
  borderStyle = 'dashed',
}: DashViewProps): ReactNode {
  return (
    <View aria-hidden style={[styles.window, { height: thickness, marginHorizontal: margin }]}>
      <View style={{ height: 3 * thickness, borderWidth: thickness, borderColor: color, borderStyle }} />
    </View>
  );
}

const styles = StyleSheet.create({
  // Phones can draw dashes only around a whole frame, so this shows the upper edge of a frame and cuts off the rest.
  window: { flex: 1, overflow: 'hidden' },
});
