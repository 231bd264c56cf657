import { type ReactNode } from 'react';
import { View } from 'react-native';
import { Pressable } from '#/platform/pressable';
import { Colors } from '#/theme/Colors';
import { CustomerColors } from '#/theme/CustomerColors';
import { CustomText } from '../basics/CustomText';
import { RadioMark } from './RadioMark';
import { wholeNumber } from '../styles/fittingSize';
import { themedStyles } from '../styles/themedStyles';

export interface RadioListProps<Item> {
  readonly item: Item;
  readonly title?: string;
  readonly subTitle?: string;
  readonly selected?: boolean;
  readonly onItemPress?: (item: Item) => void;
}

/** Width of the mark, including the gap beside it and the row's padding. */
const MARK_WIDTH = 65;

/** One row of a list of options. The parent component keeps the choice. */
export const RadioList = <Item,>({
  item,
  title,
  subTitle,
  selected = false,
  onItemPress,
}: RadioListProps<Item>): ReactNode => (
  <Pressable
    accessibilityRole="radio"
    aria-checked={selected}
    onPress={() => {
      if (!selected) onItemPress?.(item);
    }}
    style={[styles.row, selected && styles.selected]}
  >
    <RadioMark selected={selected} size={25} />
    <View style={styles.texts}>
      <CustomText fontWeight="bold">{title}</CustomText>
      {subTitle ? (
        <CustomText kind="note" quiet number style={wholeNumber(subTitle, 13, MARK_WIDTH)}>
          {subTitle}
        </CustomText>
      ) : null}
    </View>
  </Pressable>
);

const styles = themedStyles(() => ({
  row: {
    minHeight: 54,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 15,
    marginVertical: 5,
    padding: 10,
    borderWidth: 1,
    borderColor: Colors.divider,
    borderRadius: 10,
  },
  selected: { borderColor: CustomerColors.primary },
  texts: { flex: 1 },
}));
