import type { ReactNode } from 'react';
import { type ImageURISource, StyleSheet, View } from 'react-native';
import type { TabIconProps } from './TabIcon';

/** A browser tints an `Image` by a filter, eight elements for each; here the picture cuts its shape out of the colour. */
export function TabIcon({ source, color }: TabIconProps): ReactNode {
  const shape = { maskImage: `url("${(source as ImageURISource).uri}")` };
  return <View style={[styles.icon, shape as object, { backgroundColor: color }]} />;
}

const styles = StyleSheet.create({
  icon: { width: 24, height: 24, maskSize: '100% 100%' } as object,
});
