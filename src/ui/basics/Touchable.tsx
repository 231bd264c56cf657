import type { ComponentProps, ReactNode } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { Pressable } from '#/platform/pressable';

interface Props extends Omit<ComponentProps<typeof Pressable>, 'style'> {
  readonly style?: StyleProp<ViewStyle>;
}

/** Anything that can be pressed: a button to screen readers, and paler while it is held. */
export const Touchable = ({ style, ...rest }: Props): ReactNode => (
  <Pressable
    accessibilityRole="button"
    {...rest}
    style={({ pressed }) => [style, pressed && styles.pressed]}
  />
);

const styles = StyleSheet.create({ pressed: { opacity: 0.6 } });
