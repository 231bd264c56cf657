import type { ReactElement, ReactNode } from 'react';
import { type ListRenderItemInfo, StyleSheet, View } from 'react-native';
import { CustomList } from './CustomList';
import { SlidingRow } from './SlidingRow';

interface SwipeableProps {
  /** How far a row slides. The buttons must have the same width. */
  readonly maxSwipeDistance?: number;
  /** Moves the first row a little, so that customers discover the buttons. */
  readonly bounceFirstRowOnMount?: boolean;
  readonly ListEmptyComponent?: ReactElement;
  /** If given, each row is a separate panel with this corner radius. */
  readonly cornerRadius?: number;
  /** Shown above the rows and scrolls with them. */
  readonly ListHeaderComponent?: ReactElement;
}

type Place<Item> = Pick<ListRenderItemInfo<Item>, 'item' | 'index'>;

interface SwipeableFlatListProps<Item> extends SwipeableProps {
  readonly data: readonly Item[];
  readonly keyExtractor?: (item: Item, index: number) => string;
  readonly renderItem: (place: Place<Item>) => ReactNode;
  readonly renderQuickActions: (place: Place<Item>) => ReactNode;
}

/**
 * A list with buttons beside each row, for records on the phone. Lists from the bank use `PagedList` with `SwipeRow`.
 */
export const SwipeableFlatList = <Item,>({
  data,
  keyExtractor = (_, index) => String(index),
  renderItem,
  renderQuickActions,
  maxSwipeDistance,
  bounceFirstRowOnMount = false,
  ListEmptyComponent,
  ListHeaderComponent,
  cornerRadius,
}: SwipeableFlatListProps<Item>): ReactNode => (
  <CustomList
    data={data}
    loading={false}
    showEmptyMessage={false}
    ListEmptyComponent={ListEmptyComponent}
    ListHeaderComponent={ListHeaderComponent}
    keyboardShouldPersistTaps="handled"
    keyExtractor={keyExtractor}
    renderItem={({ item, index }) => (
      <View style={cornerRadius !== undefined && styles.panel}>
        <SlidingRow
          actions={renderQuickActions({ item, index })}
          distance={maxSwipeDistance}
          hasHint={bounceFirstRowOnMount && index === 0}
          cornerRadius={cornerRadius}
        >
          {renderItem({ item, index })}
        </SlidingRow>
      </View>
    )}
  />
);

type Rows<Row> = Readonly<Record<string, Readonly<Record<string, Row>>>>;

/** The rows of all sections, in the order of the given keys. */
class SwipeableDataSource<Row = never> {
  constructor(
    readonly rows: readonly { readonly row: Row; readonly section: string; readonly key: string }[] = [],
  ) {}

  cloneWithRowsAndSections<Next>(
    rows: Rows<Next>,
    sections: readonly string[],
    keys: readonly (readonly string[])[],
  ): SwipeableDataSource<Next> {
    return new SwipeableDataSource(
      sections.flatMap((section, at) =>
        (keys[at] ?? []).flatMap((key) => {
          const row = rows[section]?.[key];
          return row === undefined ? [] : [{ row, section, key }];
        }),
      ),
    );
  }
}

interface SwipeableListViewProps<Row> extends SwipeableProps {
  readonly dataSource: SwipeableDataSource<Row>;
  readonly renderRow: (row: Row, section: string, key: string) => ReactNode;
  readonly renderQuickActions: (row: Row, section: string, key: string) => ReactNode;
}

/** Like `SwipeableFlatList`, for rows that are given by section and key. */
export function SwipeableListView<Row>({
  dataSource,
  renderRow,
  renderQuickActions,
  ...list
}: SwipeableListViewProps<Row>): ReactNode {
  return (
    <SwipeableFlatList
      {...list}
      data={dataSource.rows}
      keyExtractor={({ section, key }) => `${section} ${key}`}
      renderItem={({ item: { row, section, key } }) => renderRow(row, section, key)}
      renderQuickActions={({ item: { row, section, key } }) => renderQuickActions(row, section, key)}
    />
  );
}

SwipeableListView.getNewDataSource = (): SwipeableDataSource => new SwipeableDataSource();

const styles = StyleSheet.create({ panel: { marginHorizontal: 15, marginBottom: 10 } });
