import { memo } from 'react';
import { View } from 'react-native';
import { CustomText, type RowPlace } from '#/kit/ui';
import { DateUtils } from '#/kit/utils';
import type { CategoryTransaction } from '#/network/services/reportServices';
import { Pressable } from '#/platform/pressable';
import { Colors } from '#/theme/Colors';
import { Constants } from '#/theme/Constants';
import { SharedLine } from '#/ui/styles/sharedLine';
import { themedStyles } from '#/ui/styles/themedStyles';
import { AmountBadge } from '../AmountBadge';

interface TransactionItemProps {
  readonly item: CategoryTransaction;
  readonly currency?: string;
  readonly place: RowPlace;
  readonly onPress: (item: CategoryTransaction) => void;
}

/** A transaction in the list. All rows together look like one panel, so the first and last have round corners. */
export const TransactionItem = memo(function TransactionItem({
  item,
  currency,
  place: { isFirst, isLast },
  onPress,
}: TransactionItemProps) {
  return (
    <Pressable
      accessibilityRole="button"
      onPress={() => onPress(item)}
      style={({ pressed }) => [
        styles.panel,
        isFirst && styles.first,
        isLast && styles.last,
        pressed && styles.pressed,
      ]}
    >
      <View style={[styles.row, !isFirst && styles.below]}>
        <View style={styles.lines}>
          <CustomText fontWeight="bold">{item.categorySubGroup?.title}</CustomText>
          <CustomText kind="note" quiet>
            {DateUtils.toLocaleDate(item.date, DateUtils.Formats.fullDate2)}
          </CustomText>
        </View>
        <AmountBadge amount={item.transferAmount} currency={currency} isStacked />
      </View>
    </Pressable>
  );
});

const styles = themedStyles(() => ({
  panel: { paddingHorizontal: 15, backgroundColor: Colors.panelBackgroundColor },
  first: { borderTopStartRadius: Constants.panelRadius, borderTopEndRadius: Constants.panelRadius },
  last: { borderBottomStartRadius: Constants.panelRadius, borderBottomEndRadius: Constants.panelRadius },
  pressed: { opacity: 0.9 },
  row: {
    ...SharedLine.line,
    minHeight: 72,
    paddingVertical: 10,
  },
  below: { borderTopWidth: 1, borderTopColor: Colors.divider },
  lines: SharedLine.text,
}));
