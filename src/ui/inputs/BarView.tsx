import { useEffect, useState, type ReactNode } from 'react';
import { Animated, View } from 'react-native';
import { i18n } from '#/i18n';
import { Colors } from '#/theme/Colors';
import { calculatePasswordStrengthLevel } from '#/utils/text/passwordStrength';
import { CustomText } from '../basics/CustomText';
import { themedStyles } from '../styles/themedStyles';

const LEVELS = [0, 1, 2, 3, 4, 5, 6, 7, 8, 9, 10];
const BANDS = [
  { upTo: 1, color: '#b71c1c', label: 'weak' },
  { upTo: 3, color: '#E65100', label: 'weak' },
  { upTo: 6, color: '#F9A825', label: 'moderate' },
  { upTo: 8, color: '#AFB42B', label: 'moderate' },
  { upTo: 10, color: '#2E7D32', label: 'strong' },
] as const;

const bandOf = (level: number) => BANDS.find(({ upTo }) => level <= upTo) ?? BANDS[4];

/** Shows how strong a password is while it is typed. */
export function BarView({ passwordValue }: { passwordValue: string }): ReactNode {
  const level = Math.floor(calculatePasswordStrengthLevel(passwordValue));
  const [shownLevel] = useState(() => new Animated.Value(level));

  useEffect(() => {
    // The native driver can't animate widths and colours.
    Animated.spring(shownLevel, { toValue: level, useNativeDriver: false }).start();
  }, [level, shownLevel]);

  return (
    <View style={styles.row}>
      <CustomText kind="mark" style={styles.label}>
        {i18n.password[bandOf(level).label]}
      </CustomText>
      <View style={styles.track}>
        <Animated.View
          style={[
            styles.fill,
            {
              width: shownLevel.interpolate({
                inputRange: LEVELS,
                outputRange: LEVELS.map((step) => `${step * 10 || 5}%`),
                extrapolate: 'clamp',
              }),
              backgroundColor: shownLevel.interpolate({
                inputRange: LEVELS,
                outputRange: LEVELS.map((step) => bandOf(step).color),
                extrapolate: 'clamp',
              }),
            },
          ]}
        />
      </View>
    </View>
  );
}

const styles = themedStyles(() => ({
  row: { flexDirection: 'row', alignItems: 'center', marginTop: 5 },
  // Only the bar is coloured: the label in these colours would be hard to read.
  label: { minWidth: 50, marginEnd: 5 },
  track: { flex: 1, height: 4, borderRadius: 2, backgroundColor: Colors.divider },
  fill: { height: 4, borderRadius: 2 },
}));
