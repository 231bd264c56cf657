import { type ReactNode } from 'react';
import { View, type DimensionValue, type ViewStyle } from 'react-native';
import { Colors } from '#/theme/Colors';
import { Constants } from '#/theme/Constants';
import { Elevation } from '../styles/elevation';
import { Skeleton } from '../basics/Skeleton';
import { themedStyles } from '../styles/themedStyles';
import { Tones } from '../styles/tones';
import { ACCOUNT_PADDING } from './AccountFace';

function Bar({
  width,
  height,
  borderRadius = 5,
}: {
  readonly width: DimensionValue;
  readonly height: number;
  readonly borderRadius?: number;
}): ReactNode {
  return (
    <View style={[styles.bar, { width, height, borderRadius } satisfies ViewStyle]}>
      <Skeleton width={75} transformX={250} />
    </View>
  );
}

/** A placeholder for the account card while the accounts are loading, with bars where its texts will be. */
export const SkeletonView = (): ReactNode => (
  <View style={styles.card} aria-busy>
    <View style={styles.row}>
      <View style={styles.lines}>
        <Bar width={100} height={15} />
        <Bar width={200} height={10} />
      </View>
      <Bar width={45} height={45} borderRadius={10} />
    </View>
    <Bar width="100%" height={45} borderRadius={10} />
    <View style={styles.end}>
      <Bar width={120} height={15} />
    </View>
  </View>
);

const styles = themedStyles(() => ({
  card: {
    flex: 1,
    justifyContent: 'space-between',
    padding: ACCOUNT_PADDING,
    borderRadius: Constants.panelRadius,
    backgroundColor: Colors.panelBackgroundColor,
    ...Elevation.tile,
  },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  lines: { gap: 8 },
  end: { alignItems: 'flex-end' },
  bar: { overflow: 'hidden', backgroundColor: `${Tones.hairline}66` },
}));
