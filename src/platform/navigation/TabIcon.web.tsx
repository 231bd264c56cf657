import type { ReactNode } from 'react';
import { type ImageURISource, StyleSheet, View } from 'react-native';
import type { TabIconProps } from './TabIcon';

/**
 * In browsers, tinting an `Image` takes an SVG filter and eight elements. Here the picture is a mask over the colour
 * instead.
 */
export function TabIcon({ source, color }: TabIconProps): ReactNode {
  const shape = { maskImage: `url("${(source as ImageURISource).uri}")` };
  return <View style={[styles.icon, shape as object, { backgroundColor: color }]} />;
}

const styles = StyleSheet.create({
  icon: { width: 24, height: 24, maskSize: '100% 100%' } as object,
});
