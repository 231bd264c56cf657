import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { SteadyList } from './SteadyList';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test.each([
  ['one that comes before them', 'b c', 'a b c', false, ''],
  ['another order', 'a b', 'b a', false, ''],
  ['one that leaves', 'tags a b c', 'tags b c', false, 'tags'],
  ['one below them', 'a b', 'a b c', false, 'a b c'],
  ['one below them that lifts the sheet', 'a b', 'a b c', true, ''],
  ['the first ones', '', 'a b', true, 'a b'],
])(
  'only rows that were moved by %s take no touch until it can be meant for them',
  (_, before, after, growsUpwards, touchable) => {
    const press = jest.fn<void, [string]>();
    const draw = (rows: string) => (
      <SteadyList
        data={rows.split(' ').filter(Boolean)}
        keyExtractor={(row) => row}
        growsUpwards={growsUpwards}
        ListHeaderComponent={<Text onPress={() => press('header')}>header</Text>}
        renderItem={({ item }) => <Text onPress={() => press(item)}>{item}</Text>}
      />
    );
    const pressAll = (): string => {
      press.mockClear();
      ['header', ...after.split(' ')].forEach((text) => fireEvent.press(screen.getByText(text)));
      return press.mock.calls.flat().join(' ');
    };
    render(draw(before));
    screen.rerender(draw(after));
    expect(pressAll()).toBe(`header ${touchable}`.trim());
    act(() => jest.advanceTimersByTime(300));
    expect(pressAll()).toBe(`header ${after}`);
  },
);
