import type { ReactNode } from 'react';
import { View } from 'react-native';
import { i18n } from '#/i18n';
import { CustomText, Touchable } from '#/kit/ui';
import { Colors } from '#/theme/Colors';
import { themedStyles } from '#/ui/styles/themedStyles';
import { Tones } from '#/ui/styles/tones';
import type { Direction } from './categoryStatistics';

interface HeaderTabsProps {
  readonly active: Direction;
  /** True while the expenses or incomes are loading. */
  readonly loading: boolean;
  readonly onPress: (direction: Direction) => void;
}

/** The tabs "Expenses" and "Income", in place of the screen's title. */
export function HeaderTabs({ active, loading, onPress }: HeaderTabsProps): ReactNode {
  const tabs = [
    {
      direction: 'DEBIT',
      title: i18n.dashboard.expenses,
      text: Tones.wrongText,
      line: Colors.dashboard.expenseText,
    },
    {
      direction: 'CREDIT',
      title: i18n.dashboard.incomes,
      text: Tones.rightText,
      line: Colors.dashboard.incomeText,
    },
  ] as const;
  return (
    <View role="tablist" style={styles.tabs}>
      {tabs.map(({ direction, title, text, line }) => {
        const isActive = direction === active;
        return (
          <Touchable
            key={direction}
            accessibilityRole="tab"
            aria-selected={isActive}
            disabled={loading}
            onPress={() => onPress(direction)}
            style={styles.tab}
          >
            <CustomText
              quiet
              fontWeight={isActive ? 'bold' : 'normal'}
              maxFontSizeMultiplier={1.25}
              style={isActive && { color: text }}
            >
              {title}
            </CustomText>
            {isActive && <View style={[styles.line, { backgroundColor: line }]} />}
          </Touchable>
        );
      })}
    </View>
  );
}

const styles = themedStyles(() => ({
  // The margin balances the width of the back button, so that the tabs stand in the middle of the screen.
  tabs: { flexDirection: 'row', justifyContent: 'center', gap: 10, marginEnd: 45 },
  tab: { height: 44, justifyContent: 'center', paddingHorizontal: 15 },
  line: { position: 'absolute', bottom: 0, start: 10, end: 10, height: 3, borderRadius: 2 },
}));
