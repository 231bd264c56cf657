import type { ReactNode, Ref } from 'react';
import { FlatList, type FlatListProps, StyleSheet } from 'react-native';
import { useMovedRows } from './useMovedRows';

interface SteadyListProps<Item> extends Omit<FlatListProps<Item>, 'data'> {
  readonly ref?: Ref<FlatList<Item>>;
  readonly data: readonly Item[];
  readonly keyExtractor: (item: Item, index: number) => string;
  readonly growsUpwards?: boolean;
}

/** Rows that have moved under the finger can't be pressed for a moment; the list can be scrolled all the same. */
export function SteadyList<Item>({
  data,
  keyExtractor,
  growsUpwards,
  contentContainerStyle,
  ...list
}: SteadyListProps<Item>): ReactNode {
  const haveMoved = useMovedRows(data.map(keyExtractor), growsUpwards);
  return (
    <FlatList
      {...list}
      data={data}
      keyExtractor={keyExtractor}
      contentContainerStyle={[contentContainerStyle, haveMoved && styles.untouchable]}
    />
  );
}

const styles = StyleSheet.create({ untouchable: { pointerEvents: 'none' } });
