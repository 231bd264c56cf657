import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { SteadyList } from './SteadyList';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test.each([
  ['a new row before them', 'b c', 'a b c', false, ''],
  ['a change of order', 'a b', 'b a', false, ''],
  ['a removed row', 'tags a b c', 'tags b c', false, 'tags'],
  ['a new row below them', 'a b', 'a b c', false, 'a b c'],
  ['a new row below them in a list that grows upwards', 'a b', 'a b c', true, ''],
  ['the first rows of an empty list', '', 'a b', true, 'a b'],
])('only rows moved by %s ignore touches for a moment', (_, before, after, growsUpwards, touchable) => {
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
});
