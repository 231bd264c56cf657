import type { ReactNode } from 'react';
import { View } from 'react-native';
import { Colors } from '#/theme/Colors';
import { CustomerColors } from '#/theme/CustomerColors';
import { themedStyles } from '#/ui/styles/themedStyles';

export interface OtpTimerProps {
  /** Seconds until the code changes; undefined before the first code. */
  readonly seconds?: number;
  /** In milliseconds. */
  readonly otpGenerationPeriod: number;
}

/** If this percentage of the period or less is left, the bar turns red: the code is hardly worth typing then. */
const LATE = 20;

export function OtpTimer({ seconds = 0, otpGenerationPeriod }: OtpTimerProps): ReactNode {
  const share = Math.min(100, (100_000 * seconds) / otpGenerationPeriod);
  const backgroundColor = share <= LATE ? Colors.failedTextColor : CustomerColors.primary;
  return (
    <View aria-hidden style={styles.track}>
      <View style={[styles.fill, { width: `${share}%`, backgroundColor }]} />
    </View>
  );
}

const styles = themedStyles(() => ({
  track: { height: 4, borderRadius: 2, alignItems: 'flex-end', backgroundColor: Colors.divider },
  fill: { height: 4, borderRadius: 2 },
}));
