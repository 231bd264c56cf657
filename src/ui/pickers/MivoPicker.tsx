import { Fragment, type ReactNode } from 'react';
import { View } from 'react-native';
import { i18n } from '#/i18n';
import { Colors } from '#/theme/Colors';
import { Constants } from '#/theme/Constants';
import { CustomerColors } from '#/theme/CustomerColors';
import { BaseComponent } from '../base/BaseComponent';
import { CustomButton } from '../basics/CustomButton';
import { CustomButtonStyles } from '../basics/CustomButtonStyles';
import { CustomList } from '../lists/CustomList';
import { CustomText } from '../basics/CustomText';
import { Touchable } from '../basics/Touchable';
import { EmptyListResult } from '../lists/EmptyListResult';
import { RadioMark } from '../inputs/RadioMark';
import { openSheet, type SheetProps } from '../sheets/openSheet';
import { Sheet } from '../sheets/Sheet';
import type { SheetHandle } from '../sheets/SheetHandle';
import { themedStyles } from '../styles/themedStyles';
import { ComboBox, NoChoice } from './ComboBox';

interface PickerDisplayConfigs {
  readonly showType?: boolean;
  readonly removeInputBorder?: boolean;
  readonly inputBackgroundColor?: string;
}

interface PickerInfo<Item> {
  readonly item: Item;
  readonly index: number;
}

export interface MivoPickerProps<Item> {
  readonly data?: readonly Item[];
  /** For a list that may change while it is open: what no two records share. */
  readonly keyOf?: (item: Item, index: number) => string;
  readonly renderItem: (info: PickerInfo<Item>) => ReactNode;
  /** The choice as the field shows it; as its row, when absent. */
  readonly customInputView?: (info: PickerInfo<Item>) => ReactNode;
  /** Hears of every choice, and of none when it is cleared. */
  readonly onSelectItem?: (item?: Item) => void;
  /** Over the field and over the list. */
  readonly modalTitle?: string;
  readonly noSelectedView?: ReactNode;
  /** Why there is nothing to choose. */
  readonly emptyMessage?: string;
  /** Leads to what can be chosen, where the list would be empty. */
  readonly onEmptyPress?: () => void;
  readonly required?: boolean;
  readonly showComboBox?: boolean;
  /** The list itself stands where the field would. */
  readonly showAsList?: boolean;
  readonly disabled?: boolean;
  readonly locked?: boolean;
  readonly error?: boolean;
  readonly onRefresh?: () => void;
  readonly loading?: boolean;
  readonly initialItemIndex?: number;
  /** Given: the owner keeps the choice, and names it here; -1 is none. */
  readonly selectedIndex?: number;
  readonly useClearButton?: boolean;
  readonly showSelectedItemTick?: boolean;
  /** The name of a field; a record that holds false there can't be chosen. */
  readonly disabledRowByKey?: string;
  readonly displayConfigs?: PickerDisplayConfigs;
}

interface State {
  readonly selectedItemIndex?: number;
}

interface ListSheetContent {
  readonly label: string;
  readonly list: ReactNode;
}

/** The picker keeps the list, and hands it over anew whenever it has changed. */
const ListSheet = ({ sheet, label, list }: SheetProps & ListSheetContent): ReactNode => (
  <Sheet
    sheet={sheet}
    label={label}
    scrolls={false}
    padding={0}
    backgroundColor={Colors.screenBackgroundColor}
  >
    <View style={styles.sheet}>{list}</View>
  </Sheet>
);

/** One record out of a list, which opens in a sheet. The choice is a place in the list. */
export class MivoPicker<Item extends object> extends BaseComponent<MivoPickerProps<Item>, State> {
  override state: State = { selectedItemIndex: this.props.initialItemIndex };

  private sheet?: SheetHandle<void, ListSheetContent>;

  override componentDidMount(): void {
    const { initialItemIndex } = this.props;
    if (initialItemIndex !== undefined) this.setSelectedItem(initialItemIndex);
  }

  override componentDidUpdate(): void {
    this.sheet?.update({ list: this.renderList() });
  }

  show = (): void => {
    const label = this.props.modalTitle || i18n.general.select;
    this.sheet = openSheet(ListSheet, { label, list: this.renderList() });
    void this.sheet.answer.then(() => (this.sheet = undefined));
  };

  getSelectedItem = (): Partial<PickerInfo<Item>> => {
    const { data = [], selectedIndex: index = this.state.selectedItemIndex } = this.props;
    const item = index === undefined ? undefined : data[index];
    return item && index !== undefined ? { item, index } : {};
  };

  setSelectedItem = (index: unknown): void => {
    if (typeof index !== 'number' || Number.isNaN(index)) return;
    this.setState({ selectedItemIndex: index }, () => this.props.onSelectItem?.(this.props.data?.[index]));
  };

  clear = (): void =>
    this.setState({ selectedItemIndex: undefined }, () => {
      this.props.onSelectItem?.();
      this.sheet?.close();
    });

  private readonly choose = (item: Item, index: number): void =>
    this.setState({ selectedItemIndex: index }, () => {
      this.sheet?.close();
      this.props.onSelectItem?.(item);
    });

  private isDisabled(item: Item): boolean {
    const { disabledRowByKey: key } = this.props;
    return key !== undefined && key in item && !(item as Readonly<Record<string, unknown>>)[key];
  }

  private renderRow(item: Item, index: number): ReactNode {
    const { renderItem, showSelectedItemTick = true } = this.props;
    const isChosen = index === this.getSelectedItem().index;
    const disabled = this.isDisabled(item);
    return (
      <Touchable
        accessibilityState={{ selected: isChosen }}
        aria-pressed={isChosen || undefined}
        aria-disabled={disabled}
        disabled={disabled}
        onPress={() => this.choose(item, index)}
        style={[styles.row, isChosen && styles.chosen, disabled && styles.disabled]}
      >
        <View style={styles.content}>{renderItem({ item, index })}</View>
        {isChosen && showSelectedItemTick && !disabled && <RadioMark selected size={20} />}
      </Touchable>
    );
  }

  private renderHeader(): ReactNode {
    const { modalTitle, useClearButton } = this.props;
    if (!modalTitle && !useClearButton) return null;
    return (
      <View style={styles.header}>
        <CustomText kind="heading" fontWeight="bold">
          {modalTitle}
        </CustomText>
        {useClearButton && (
          <View style={styles.clear}>
            <CustomButton
              title={i18n.general.clear}
              backgroundStyles={CustomButtonStyles.link}
              textStyles={CustomButtonStyles.textLink}
              onPress={this.clear}
            />
          </View>
        )}
      </View>
    );
  }

  private renderList(): ReactNode {
    const { data = [], keyOf, showAsList, emptyMessage = i18n.messages.noItemToShow } = this.props;
    const empty = <EmptyListResult removeMargin message={emptyMessage} />;
    // In a screen that scrolls by itself a list can't.
    if (showAsList) {
      return (
        <>
          {this.renderHeader()}
          {data.length === 0 && empty}
          {data.map((item, index) => (
            <Fragment key={index}>{this.renderRow(item, index)}</Fragment>
          ))}
        </>
      );
    }
    return (
      <>
        {this.renderHeader()}
        <CustomList
          data={data}
          loading={false}
          showEmptyMessage={false}
          fitContent
          growsUpwards
          removeClippedSubviews={false}
          ListEmptyComponent={empty}
          keyExtractor={keyOf}
          renderItem={({ item, index }) => <>{this.renderRow(item, index)}</>}
          keyboardShouldPersistTaps="handled"
          contentContainerStyle={styles.list}
        />
      </>
    );
  }

  override render(): ReactNode {
    const {
      renderItem,
      customInputView = renderItem,
      modalTitle,
      noSelectedView,
      required,
      showComboBox = true,
      showAsList,
      disabled,
      data = [],
      onEmptyPress = this.show,
      locked,
      error,
      onRefresh,
      displayConfigs,
      loading,
    } = this.props;
    if (showAsList && !loading && !error) return <View>{this.renderList()}</View>;
    if (!showComboBox) return null;
    const { item, index } = this.getSelectedItem();
    const nothing = noSelectedView ?? <NoChoice required={required} />;
    return (
      <ComboBox
        caption={modalTitle}
        loading={loading}
        error={error}
        onRetry={onRefresh}
        locked={locked}
        isMissing={required && !item && !disabled}
        onPress={disabled ? undefined : data.length > 0 ? this.show : onEmptyPress}
        borderless={displayConfigs?.removeInputBorder}
        backgroundColor={displayConfigs?.inputBackgroundColor}
      >
        {item && index !== undefined ? customInputView({ item, index }) : !loading && nothing}
      </ComboBox>
    );
  }
}

const styles = themedStyles(() => ({
  sheet: { flexShrink: 1, maxHeight: Constants.screenHeight * 0.75 },
  header: { minHeight: 44, alignItems: 'center', justifyContent: 'center', marginBottom: 5 },
  clear: { position: 'absolute', end: 5 },
  list: { paddingHorizontal: 15, paddingBottom: 15 },
  row: {
    minHeight: 50,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    marginVertical: 5,
    padding: 15,
    borderWidth: 1,
    borderColor: Colors.transparent,
    borderRadius: Constants.rowItemRadius,
    backgroundColor: Colors.panelBackgroundColor,
  },
  chosen: { borderColor: CustomerColors.primary },
  disabled: { opacity: 0.5 },
  content: { flex: 1 },
}));
