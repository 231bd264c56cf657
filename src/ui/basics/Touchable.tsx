import type { ComponentProps, ReactNode } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { Pressable } from '#/platform/pressable';

interface Props extends Omit<ComponentProps<typeof Pressable>, 'style'> {
  readonly style?: StyleProp<ViewStyle>;
}

/** Whatever a touch sets off: a button to readers, and paler under the finger. */
export const Touchable = ({ style, ...rest }: Props): ReactNode => (
  <Pressable
    accessibilityRole="button"
    {...rest}
    style={({ pressed }) => [style, pressed && styles.pressed]}
  />
);

const styles = StyleSheet.create({ pressed: { opacity: 0.6 } });
