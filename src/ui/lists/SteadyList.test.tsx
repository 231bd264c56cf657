import { act, render, screen } from '@testing-library/react-native';
import { FlatList, StyleSheet, Text, type ViewStyle } from 'react-native';
import { SteadyList } from './SteadyList';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test.each([
  ['one that comes before them', 'b c', 'a b c', false, false],
  ['another order', 'a b', 'b a', false, false],
  ['one that leaves', 'a b c', 'b c', false, false],
  ['one below them', 'a b', 'a b c', false, true],
  ['one below them that lifts the sheet', 'a b', 'a b c', true, false],
  ['the first ones', '', 'a b', true, true],
])(
  'rows that were moved by %s take no touch until it can be meant for them',
  (_, before, after, growsUpwards, takesTouch) => {
    const draw = (rows: string) => (
      <SteadyList
        data={rows.split(' ').filter(Boolean)}
        keyExtractor={(row) => row}
        growsUpwards={growsUpwards}
        renderItem={({ item }) => <Text>{item}</Text>}
      />
    );
    // The test's scroll view draws no container of its content.
    const canBeTouched = (): boolean =>
      StyleSheet.flatten(screen.UNSAFE_getByType(FlatList).props.contentContainerStyle as ViewStyle)
        ?.pointerEvents !== 'none';
    render(draw(before));
    screen.rerender(draw(after));
    expect(canBeTouched()).toBe(takesTouch);
    act(() => jest.advanceTimersByTime(300));
    expect(canBeTouched()).toBe(true);
  },
);
