import { fireEvent, render, screen } from '@testing-library/react-native';
import { FilterTransactionScreen } from './FilterTransactionScreen';
import { customPeriod, type Period } from './filterDates';
import { DateFlag } from './StatementFilter';

test('the filter screen shows the chosen days again when it is reopened, also in time zones west of Tehran', () => {
  const period = customPeriod('2025-03-18', '2025-03-20', {}) as Period;
  const search = jest.fn();
  const filter = { ...period, dateFlag: DateFlag.CUSTOM };
  render(<FilterTransactionScreen filterObject={filter} onPassFilterData={search} />);
  fireEvent.press(screen.getByText('Search'));
  expect(search.mock.lastCall[0]).toMatchObject(period);
});
