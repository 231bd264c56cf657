import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ScreenOptions } from './types';

/** A page has no system bars to keep clear of. */
export function ScreenFrame({
  options,
  children,
}: {
  options: ScreenOptions;
  children: ReactNode;
}): ReactNode {
  return <View style={[styles.fill, { backgroundColor: options.backgroundColor }]}>{children}</View>;
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
