import { fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { SwipeableListViewDataSourceUtils } from '#/ui/lists/SwipeableListViewDataSourceUtils';
import { SlidingAction } from './SlidingRow';
import { SwipeableListView } from './SwipeableLists';

test('shows rows in the order of their keys, each with its own buttons', () => {
  const bills = [{ title: 'Water' }, { title: 'Gas' }];
  const remove = jest.fn();
  render(
    <SwipeableListView
      dataSource={SwipeableListView.getNewDataSource().cloneWithRowsAndSections(
        ...SwipeableListViewDataSourceUtils.genDataSource(bills),
      )}
      renderRow={({ title }) => <Text>{title}</Text>}
      renderQuickActions={({ title }, _, key) => (
        <SlidingAction label={`Remove ${title}`} onPress={() => remove(key)} />
      )}
    />,
  );
  expect(screen.getAllByText(/Water|Gas/).map(({ props }) => String(props.children))).toEqual([
    'Water',
    'Gas',
  ]);
  fireEvent.press(screen.getByLabelText('Remove Gas'));
  expect(remove).toHaveBeenCalledWith('1');
});

test('a row with an `id` keeps it; others get their index', () => {
  expect(SwipeableListViewDataSourceUtils.genDataSource([])).toEqual([
    { 'Section 0': {} },
    ['Section 0'],
    [[]],
  ]);
  expect(SwipeableListViewDataSourceUtils.genDataSource([{ bill: 'a' }, { bill: 'b', id: 7 }])).toEqual([
    { 'Section 0': { 0: { id: '0', bill: 'a' }, 1: { id: 7, bill: 'b' } } },
    ['Section 0'],
    [['0', '1']],
  ]);
});
