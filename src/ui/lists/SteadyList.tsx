import { createContext, type ReactNode, type Ref, use } from 'react';
import { FlatList, type FlatListProps, StyleSheet, View, type ViewProps } from 'react-native';
import { useMovedRows } from './useMovedRows';

interface SteadyListProps<Item> extends Omit<FlatListProps<Item>, 'data'> {
  readonly ref?: Ref<FlatList<Item>>;
  readonly data: readonly Item[];
  readonly keyExtractor: (item: Item, index: number) => string;
  readonly growsUpwards?: boolean;
}

interface RowProps extends ViewProps {
  readonly index: number;
}

const MovedFrom = createContext(Infinity);

/** A view of its own on phones too, which would otherwise rebuild the row whenever it rests. */
const Row = ({ index, style, children, onLayout, onFocusCapture }: RowProps): ReactNode => (
  <View
    {...{ onLayout, onFocusCapture }}
    collapsable={false}
    style={[style, index >= use(MovedFrom) && styles.untouchable]}
  >
    {children}
  </View>
);

/**
 * Rows that have moved under the finger can't be pressed for a moment; the list can be scrolled all the same, and what
 * stands above them, like the tags that have narrowed it down, takes the next touch.
 */
export function SteadyList<Item>({ growsUpwards, ...list }: SteadyListProps<Item>): ReactNode {
  return (
    <MovedFrom value={useMovedRows(list.data.map(list.keyExtractor), growsUpwards)}>
      <FlatList {...list} CellRendererComponent={Row} />
    </MovedFrom>
  );
}

const styles = StyleSheet.create({ untouchable: { pointerEvents: 'none' } });
