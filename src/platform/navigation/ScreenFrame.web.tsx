import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ScreenOptions } from './types';

/** A web page needs no space for system bars. */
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
