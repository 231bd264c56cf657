import type { ReactNode } from 'react';
import { View } from 'react-native';
import { Colors } from '#/theme/Colors';
import { DashView } from '../basics/DashView';
import { themedStyles } from '../styles/themedStyles';

/** The perforated line of a paper receipt. For panels on the background colour of screens. */
export const TearLine = (): ReactNode => (
  <View aria-hidden style={styles.tearLine}>
    <View style={[styles.notch, styles.startNotch]} />
    <DashView color={Colors.screenBackgroundColor} margin={NOTCH * 2} thickness={2} />
    <View style={[styles.notch, styles.endNotch]} />
  </View>
);

const NOTCH = 8;

const styles = themedStyles(() => ({
  tearLine: { height: 0, flexDirection: 'row', alignItems: 'center', zIndex: 1 },
  notch: {
    position: 'absolute',
    top: -NOTCH,
    width: NOTCH * 2,
    height: NOTCH * 2,
    borderRadius: NOTCH,
    backgroundColor: Colors.screenBackgroundColor,
  },
  startNotch: { start: -NOTCH },
  endNotch: { end: -NOTCH },
}));
