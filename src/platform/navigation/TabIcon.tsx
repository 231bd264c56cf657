import type { ReactNode } from 'react';
import { Image, type ImageSourcePropType, StyleSheet } from 'react-native';

export interface TabIconProps {
  readonly source: ImageSourcePropType;
  readonly color?: string;
}

export const TabIcon = ({ source, color }: TabIconProps): ReactNode => (
  <Image source={source} tintColor={color} style={styles.icon} />
);

const styles = StyleSheet.create({ icon: { width: 24, height: 24 } });
