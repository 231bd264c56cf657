import { type ReactNode } from 'react';
import { type StyleProp, type TextStyle } from 'react-native';
import { Icons } from '#/theme/Icons';
import { CustomText } from '../basics/CustomText';
import { FormFieldComponent, type FormFieldProps } from '../fields/FormFieldComponent';
import { ReadOnlyValue } from '../fields/ReadOnlyValue';
import { CustomTextInput } from '../inputs/CustomTextInput';
import { normalizeSearch } from '../lists/normalizeSearch';
import { countPage, type Page, type PageRequest } from '../lists/PagedList';
import { openSheet } from '../sheets/openSheet';
import { runningText } from '../styles/runningText';
import { RecordSheet } from './RecordSheet';

type Text = string | number;

/** With the searched text under `searchKey`. */
type ItemsRequest = { readonly length: number; readonly offset: number; readonly name?: string };

/** A page of records as the bank answers it. */
interface PageAnswer {
  readonly data: object;
}

export interface SinglePickerProps<Item extends object> extends FormFieldProps {
  /** Of the field, its sheet and its search. */
  readonly title?: string;
  /** The fields of a record that customers read, and that the form sends. */
  readonly singlePickerNameField: keyof Item & string;
  readonly singlePickerValueField: keyof Item & string;
  readonly singlePickerDefaultList?: readonly Item[];
  /** Lists and searches at the bank, in place of a list that is here already. */
  readonly getSinglePickerItems?: (request: ItemsRequest) => Promise<PageAnswer>;
  /** The field of the answer that holds the records. */
  readonly singlePickerListName?: string;
  /** The field of the request that takes the searched text; without it the phone searches what has come. */
  readonly searchKey?: string;
  readonly withSearch?: boolean;
  readonly SinglePickerDefaultValue?: Item;
  readonly onSinglePickerItemSelected?: (item: Item) => void;
  readonly onClearButtonPress?: () => void;
  readonly readOnly?: boolean;
  /** What a read-only field shows, and how large its name stands above. */
  readonly defaultValue?: string;
  readonly titleSize?: number;
  /** Of the chosen text. */
  readonly customStyle?: StyleProp<TextStyle>;
}

const FIRST_PAGE = 10;
const PAGE = 50;

const asText = (value: unknown): Text => (typeof value === 'number' ? value : String(value ?? ''));

/** One record out of a list that may be long; then the bank sends it page by page and searches it. */
export class SinglePicker<Item extends object> extends FormFieldComponent<SinglePickerProps<Item>> {
  private chosen = this.props.SinglePickerDefaultValue;
  /** In place of the owner's list, until that has entries again. */
  private list: readonly Item[] = [];
  private sheet?: {
    update(props: { readonly items: readonly Item[] }): void;
  };

  /** Unless the bank lists them. */
  private get items(): readonly Item[] {
    const { singlePickerDefaultList: own = [] } = this.props;
    return own.length > 0 ? own : this.list;
  }

  override componentDidUpdate({ singlePickerDefaultList: before }: SinglePickerProps<Item>): void {
    if (before !== this.props.singlePickerDefaultList) this.sheet?.update({ items: this.items });
  }

  getValue(): { readonly value: Text | undefined; readonly name: Text | undefined } {
    const { singlePickerNameField, singlePickerValueField } = this.props;
    const read = (field: keyof Item) => (this.chosen ? asText(this.chosen[field]) : undefined);
    return { value: read(singlePickerValueField), name: read(singlePickerNameField) };
  }

  clear = (): void => {
    this.chosen = undefined;
    this.forceUpdate();
  };

  setSinglePickerDefaultList = (list: readonly Item[] = []): void => {
    this.list = list;
    this.sheet?.update({ items: this.items });
  };

  private readonly load = async ({ offset }: PageRequest, wanted: string): Promise<Page<Item>> => {
    const { getSinglePickerItems, singlePickerListName = '', searchKey } = this.props;
    const length = offset === 0 && !wanted ? FIRST_PAGE : PAGE;
    const search = searchKey && wanted ? { [searchKey]: wanted } : {};
    const answer = await getSinglePickerItems?.({ length, offset, ...search });
    const data = (answer?.data ?? {}) as Readonly<Record<string, unknown>>;
    const { totalRecordCount: total } = data;
    const items = (data[singlePickerListName] ?? []) as readonly Item[];
    return countPage({ items, total: total === undefined ? undefined : Number(total) }, length);
  };

  private readonly open = async (): Promise<void> => {
    const { title, withSearch, singlePickerNameField: name, singlePickerValueField: value } = this.props;
    const { getSinglePickerItems, onSinglePickerItemSelected, searchKey } = this.props;
    const isHere = this.items.length > 0 || !getSinglePickerItems;
    const sheet = openSheet(RecordSheet<Item>, {
      title,
      ...(isHere ? { items: this.items } : { load: this.load }),
      ...((isHere || !searchKey) && {
        holds: (item: Item, wanted: string) => normalizeSearch(String(item[name] ?? '')).includes(wanted),
      }),
      keyOf: (item) => String(item[value]),
      describe: (item) => <CustomText number>{asText(item[name])}</CustomText>,
      chosen: this.chosen && String(this.chosen[value]),
      canSearch: withSearch,
    });
    if (isHere) this.sheet = sheet;
    const item = await sheet.answer;
    this.sheet = undefined;
    if (!item) return;
    onSinglePickerItemSelected?.(item);
    this.chosen = item;
    this.clearError();
    this.forceUpdate();
  };

  override render(): ReactNode {
    const { title, required, readOnly, defaultValue, titleSize, customStyle, onClearButtonPress } =
      this.props;
    const open = () => void this.open();
    if (readOnly) return <ReadOnlyValue title={title} titleSize={titleSize} value={defaultValue} />;
    return (
      <CustomTextInput
        placeholder={title}
        value={this.getValue().name ?? ''}
        number
        required={required}
        editable={false}
        onPress={open}
        style={[runningText(), customStyle]}
        clearButton={onClearButtonPress !== undefined}
        onClearButtonPress={() => {
          onClearButtonPress?.();
          this.clear();
        }}
        buttons={[{ icon: Icons.down, onPress: open, accessibilityLabel: title }]}
        {...this.errorProps}
      />
    );
  }
}
