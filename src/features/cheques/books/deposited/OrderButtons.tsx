import { Component, type ReactNode } from 'react';
import { View } from 'react-native';
import { i18n } from '#/i18n';
import { CustomText } from '#/kit/ui';
import { Icons } from '#/theme/Icons';
import { ChoiceButton } from '#/ui/inputs/ChoiceButton';
import { themedStyles } from '#/ui/styles/themedStyles';

type Order = 'DESC' | 'ASC';

/** Buttons to sort a list up or down. A second press on the same button returns to the bank's order. */
export class OrderButtons extends Component<{ readonly defaultValue?: string }, { readonly order?: string }> {
  override state = { order: this.props.defaultValue };

  getValue = () => ({ value: this.state.order });

  clear = (): void => this.setState({ order: undefined });

  private renderButton(order: Order, title: string, icon: string): ReactNode {
    const selected = this.state.order === order;
    return (
      <ChoiceButton
        title={title}
        icon={icon}
        selected={selected}
        onPress={() => this.setState({ order: selected ? undefined : order })}
      />
    );
  }

  override render(): ReactNode {
    const { filterSorting, filterDescending, filterAscending } = i18n.accountInfoScreen;
    return (
      <View style={styles.section}>
        <CustomText accessibilityRole="header" fontWeight="bold">
          {filterSorting}
        </CustomText>
        <View style={styles.row}>
          {this.renderButton('DESC', filterDescending, Icons.descending)}
          {this.renderButton('ASC', filterAscending, Icons.ascending)}
        </View>
      </View>
    );
  }
}

const styles = themedStyles(() => ({
  section: { gap: 10 },
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: 10 },
}));
