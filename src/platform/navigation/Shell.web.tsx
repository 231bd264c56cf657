import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { touchWatch } from '../lastTouch';
import { useDirection } from './direction.web';
import { MAX_PHONE_WIDTH } from './phoneWidth.web';
import type { ShellProps } from './Shell';

export function Shell({ backgroundColor, children }: ShellProps): ReactNode {
  // In browsers, `start` and `end` in styles follow the nearest view with a `dir`, not the page's direction.
  const direction = { dir: useDirection() };
  return (
    <View {...direction} {...touchWatch} style={[styles.phone, { backgroundColor }]}>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  phone: {
    flex: 1,
    width: '100%',
    maxWidth: MAX_PHONE_WIDTH,
    marginHorizontal: 'auto',
    overflow: 'hidden',
    boxShadow: '0 0 40px rgba(14, 58, 66, 0.12)',
  },
});
