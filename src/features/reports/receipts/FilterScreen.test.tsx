import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { i18n } from '#/i18n';
import { Services } from '#/kit/utils';
import { daysBetween } from '#/ui/filters/checks';
import { FilterScreen, type ReceiptFilter } from './FilterScreen';

test.each([
  ['the longest period that the bank allows', 7, 6],
  ['the usual period if the bank sets no limit', 0, 29],
])('the search for receipts begins with %s', async (_, dateRangeMaxDays, days) => {
  const answer = { data: { dateRangeMaxDays }, status: 200, headers: {} };
  jest.spyOn(Services, 'getReceiptConfiguration').mockResolvedValue(answer);
  const search = jest.fn<undefined, [ReceiptFilter]>();
  render(<FilterScreen filterObject={{}} onPassFilterData={search} />);
  await act(async () => undefined);
  fireEvent.press(screen.getByText(i18n.general.search));
  const { from = '', to = '' } = search.mock.lastCall![0];
  expect(daysBetween(from, to)).toBe(days);
});
