import { type ReactNode } from 'react';
import { View } from 'react-native';
import { DashView } from '#/kit/ui';
import { Constants } from '#/theme/Constants';
import { themedStyles } from '#/ui/styles/themedStyles';

const { barLabelHeight, yearlyBarChartSectionHeight } = Constants.incomeExpenseChartSizes;
const LINES = yearlyBarChartSectionHeight / barLabelHeight;

/** The dashed lines behind the chart's bars. */
export const DashedBackground = (): ReactNode => (
  <View aria-hidden style={styles.lines}>
    {Array.from({ length: LINES }, (_, index) => (
      <View key={index} style={styles.line}>
        <DashView />
      </View>
    ))}
  </View>
);

const styles = themedStyles(() => ({
  lines: { position: 'absolute', top: 0, start: 0, end: 0, pointerEvents: 'none' },
  line: { height: barLabelHeight, flexDirection: 'row' },
}));
