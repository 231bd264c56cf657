import type { ReactNode } from 'react';
import { View } from 'react-native';
import { System } from '#/app/System';
import { i18n, textOf } from '#/i18n';
import { SinglePicker, TagList } from '#/kit/ui';
import type { DepositProduct } from '#/network/apis/AccountApi';
import { Colors } from '#/theme/Colors';
import { themedStyles } from '#/ui/styles/themedStyles';

export const ALL = 'ALL';

interface Choice {
  readonly name: string;
  readonly role: string;
}

interface CurrencyPickerProps {
  readonly depositList: readonly DepositProduct[];
  readonly getFilteredItemByCurrency: (choice: Choice) => void;
}

/** Shown only if there are deposits in foreign currencies. */
function CurrencyPicker({ depositList, getFilteredItemByCurrency }: CurrencyPickerProps): ReactNode {
  const currencies = [...new Set(depositList.map(({ currency }) => currency))];
  const { currencyCode } = System.getInstance().mivoServerConfigs;
  if (currencies.every((currency) => currency === currencyCode)) return null;
  return (
    <View style={styles.currency}>
      <SinglePicker<Choice>
        title={i18n.depositRate.currency}
        singlePickerNameField="name"
        singlePickerValueField="role"
        singlePickerDefaultList={[
          { name: i18n.general.all, role: ALL },
          ...currencies.map((role) => ({ name: textOf(i18n.currency, role), role })),
        ]}
        withSearch={false}
        onSinglePickerItemSelected={getFilteredItemByCurrency}
      />
    </View>
  );
}

interface TagsProps {
  readonly depositList: readonly DepositProduct[];
  readonly onTagListPress: (group: string) => void;
}

function DepositListFilteredByTag({ depositList, onTagListPress }: TagsProps): ReactNode {
  const groups = [...new Set(depositList.map(({ depositGroup }) => depositGroup))];
  const texts = i18n.accountInfoScreen.openDeposit.filterStatus;
  return (
    <TagList
      tagList={[
        { name: ALL, title: i18n.general.all, active: true },
        ...groups.map((name) => ({ name, title: textOf(texts, name).trim(), active: false })),
      ]}
      onTagPress={onTagListPress}
    />
  );
}

interface ProductFilterProps {
  readonly products: readonly DepositProduct[];
  readonly onCurrency: (currency: string) => void;
  readonly onGroup: (group: string) => void;
}

/** Filters the offered deposits by currency and kind. Both filters apply together. */
export const ProductFilter = ({ products, onCurrency, onGroup }: ProductFilterProps): ReactNode => (
  <View style={styles.bar}>
    <CurrencyPicker depositList={products} getFilteredItemByCurrency={({ role }) => onCurrency(role)} />
    <DepositListFilteredByTag depositList={products} onTagListPress={onGroup} />
  </View>
);

const styles = themedStyles(() => ({
  bar: {
    gap: 10,
    // The filter takes the full width, so undo the list's padding.
    marginHorizontal: -15,
    paddingBottom: 10,
    backgroundColor: Colors.screenBackgroundColor,
  },
  currency: { paddingHorizontal: 15 },
}));
