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

/**
 * `collapsable={false}` keeps this view on phones. Without it, React Native would rebuild the row each time
 * `pointerEvents` changes.
 */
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
 * A list whose rows ignore touches for a moment after they have moved, so that the customer doesn't press the wrong
 * one. He can still scroll, and press what is above the moved rows.
 */
export function SteadyList<Item>({ growsUpwards, ...list }: SteadyListProps<Item>): ReactNode {
  return (
    <MovedFrom value={useMovedRows(list.data.map(list.keyExtractor), growsUpwards)}>
      <FlatList {...list} CellRendererComponent={Row} />
    </MovedFrom>
  );
}

const styles = StyleSheet.create({ untouchable: { pointerEvents: 'none' } });
