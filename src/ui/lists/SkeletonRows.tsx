import { useContext, type ReactNode } from 'react';
import { View } from 'react-native';
import { Colors } from '#/theme/Colors';
import { Skeleton } from '../basics/Skeleton';
import { Surface } from '../styles/Surface';
import { themedStyles } from '../styles/themedStyles';
import { Tones } from '../styles/tones';

const LINES = [
  [100, 70],
  [80, 90],
  [110, 60],
] as const;

/** Placeholders for rows that are still loading. */
export function SkeletonRows({ count = 3 }: { count?: number }): ReactNode {
  const isOnPanel = useContext(Surface) === 'panel';
  return (
    <View aria-hidden>
      {Array.from({ length: count }, (_, row) => {
        const [first, second] = LINES[row % LINES.length] ?? LINES[0];
        return (
          <View key={row} style={styles.row}>
            <View style={styles.picture} />
            <View>
              <View style={[styles.line, styles.firstLine, { width: first }]} />
              <View style={[styles.line, { width: second }]} />
            </View>
          </View>
        );
      })}
      <Skeleton color={isOnPanel ? Colors.panelBackgroundColor : Colors.screenBackgroundColor} />
    </View>
  );
}

const styles = themedStyles(() => ({
  row: { height: 56, flexDirection: 'row', alignItems: 'center' },
  picture: { width: 40, height: 40, marginEnd: 12, borderRadius: 12, backgroundColor: `${Tones.hairline}66` },
  line: { height: 10, borderRadius: 5, backgroundColor: `${Tones.hairline}66` },
  firstLine: { height: 12, marginBottom: 8 },
}));
