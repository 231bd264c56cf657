import type { ReactNode } from 'react';
import { View } from 'react-native';
import { Colors } from '#/theme/Colors';
import { themedStyles } from '#/ui/styles/themedStyles';
import { Tones } from '#/ui/styles/tones';

interface Props {
  readonly total: number;
  readonly available: number;
}

/** A bar that shows how much of a credit card's credit is left; all grey if nothing is. */
export const FundBar = ({ total, available }: Props): ReactNode => (
  <View aria-hidden style={styles.bar}>
    <View style={[styles.available, { flexGrow: Math.max(0, available) }]} />
    <View style={{ flexGrow: Math.max(total - available, total > 0 ? 0 : 1) }} />
  </View>
);

const styles = themedStyles(() => ({
  bar: {
    width: 140,
    height: 5,
    flexDirection: 'row',
    overflow: 'hidden',
    borderRadius: 3,
    backgroundColor: Tones.hairline,
  },
  available: { backgroundColor: Colors.creditDossier.availableFund },
}));
