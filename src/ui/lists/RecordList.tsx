import { Component, createRef, type ReactNode } from 'react';
import {
  StyleSheet,
  type FlatListProps,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import { CustomList } from './CustomList';
import { SectionHeader } from './SectionHeader';
import { type Arranged, type Entry, type RowPlace, toEntries } from './toEntries';

export interface RecordRows<Item> {
  /** What no two records share. */
  readonly keyOf: (item: Item) => string;
  readonly renderItem: (item: Item, place: RowPlace) => ReactNode;
  /** Equal height of all rows, when known. */
  readonly rowHeight?: number;
  /** The heading under which a record stands: a day, a letter. */
  readonly sectionOf?: (item: Item) => string;
  /** Scrolls with the rows, and stands there also without any. */
  readonly header?: ReactNode;
  /** Comes under it, and stays in sight while the rows scroll by. */
  readonly toolbar?: ReactNode;
  readonly contentStyle?: StyleProp<ViewStyle>;
}

type Scrolling = Pick<
  FlatListProps<unknown>,
  'onScroll' | 'onLayout' | 'onContentSizeChange' | 'onRefresh' | 'refreshing'
>;

export interface RecordListProps<Item> extends RecordRows<Item>, Scrolling {
  readonly items: readonly Item[];
  /** In place of rows. */
  readonly vacancy?: ReactNode;
  /** Below them. */
  readonly foot?: ReactNode;
}

/** How many screens of rows are drawn, the one in sight in their middle: most lists are chosen from, not scrolled. */
const AT_REST = 3;
/** Once the customer scrolls. The usual number, ten on either side, would be a thousand views more. */
const ONCE_SCROLLED = 9;

const TOOLBAR = { key: 'toolbar', toolbar: true } as const;

/** Records that are here already. Only those in sight are drawn. */
export class RecordList<Item> extends Component<RecordListProps<Item>, { readonly hasScrolled: boolean }> {
  override readonly state = { hasScrolled: false };

  private readonly list = createRef<CustomList<Entry<Item> | typeof TOOLBAR>>();

  private readonly followScroll = (event: NativeSyntheticEvent<NativeScrollEvent>): void => {
    if (!this.state.hasScrolled) this.setState({ hasScrolled: true });
    this.props.onScroll?.(event);
  };

  scrollToTop = (): void => this.list.current?.scrollToTop();

  private arranged?: { readonly items: readonly Item[]; readonly result: Arranged<Item> };

  /** Ten thousand rows are not gone through for each little change around them. */
  private arrange(): Arranged<Item> {
    const { items, keyOf, sectionOf } = this.props;
    // Under which heading a record stands may change with the time or the calendar.
    if (sectionOf || items !== this.arranged?.items) {
      this.arranged = { items, result: toEntries(items, keyOf, sectionOf) };
    }
    return this.arranged.result;
  }

  private readonly renderEntry = ({
    item: entry,
  }: {
    readonly item: Entry<Item> | typeof TOOLBAR;
  }): ReactNode => {
    if ('toolbar' in entry) return this.props.toolbar;
    if ('heading' in entry) return <SectionHeader title={entry.heading} />;
    return this.props.renderItem(entry.item, entry.place);
  };

  override render(): ReactNode {
    const { sectionOf, rowHeight, header, toolbar, vacancy, foot, contentStyle } = this.props;
    const { onLayout, onContentSizeChange, onRefresh, refreshing } = this.props;
    const { entries, headings } = this.arrange();
    const before = toolbar ? 1 : 0;
    // The header counts as the first one.
    const sticky = headings.map((index) => 1 + before + index);
    return (
      <CustomList
        {...{ onLayout, onContentSizeChange, onRefresh, refreshing }}
        ref={this.list}
        data={toolbar ? [TOOLBAR, ...entries] : entries}
        loading={false}
        showEmptyMessage={false}
        keyExtractor={({ key }) => key}
        renderItem={(info) => <>{this.renderEntry(info)}</>}
        extraData={this.props}
        itemHeight={sectionOf || toolbar || header ? undefined : rowHeight}
        stickyHeaderIndices={toolbar ? [1, ...sticky] : sticky}
        ListHeaderComponent={<>{header}</>}
        ListFooterComponent={<>{entries.length > 0 ? foot : vacancy}</>}
        ListFooterComponentStyle={entries.length === 0 && styles.vacancy}
        contentContainerStyle={[styles.rows, entries.length > 0 && styles.asLongAsRows, contentStyle]}
        windowSize={this.state.hasScrolled ? ONCE_SCROLLED : AT_REST}
        onScroll={this.followScroll}
        keyboardShouldPersistTaps="handled"
        scrollEventThrottle={32}
      />
    );
  }
}

const styles = StyleSheet.create({
  rows: { paddingTop: 5, paddingBottom: 15 },
  vacancy: { flexGrow: 1 },
  // Shows how much of the screen they fill.
  asLongAsRows: { flexGrow: 0 },
});
