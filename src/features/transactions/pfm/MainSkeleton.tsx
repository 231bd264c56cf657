import type { ReactNode } from 'react';
import { View } from 'react-native';
import { PanelContainer, PieChart } from '#/kit/ui';
import { Colors } from '#/theme/Colors';
import { SkeletonRows } from '#/ui/lists/SkeletonRows';
import { themedStyles } from '#/ui/styles/themedStyles';
import { Tones } from '#/ui/styles/tones';
import { HOLE, RING } from './PieSection';

const SHARES = [10, 15, 30, 25, 10];

/** Placeholder for the ring chart and the list of categories while the month loads. */
export const MainSkeleton = (): ReactNode => (
  <View style={styles.column}>
    <PieChart
      series={SHARES}
      sliceColor={SHARES.map(() => `${Tones.hairline}66`)}
      radius={RING}
      coverRadius={HOLE}
      ground={Colors.screenBackgroundColor}
      style={styles.ring}
    />
    <PanelContainer hasMargin={false}>
      <SkeletonRows count={4} />
    </PanelContainer>
  </View>
);

const styles = themedStyles(() => ({ column: { gap: 20 }, ring: { alignSelf: 'center' } }));
