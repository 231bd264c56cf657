import { act, render, screen } from '@testing-library/react-native';
import { Apis } from '#/network/Apis';
import { PagedList } from '#/ui/lists/PagedList';
import { AchTransferDetailScreen } from './AchTransferDetailScreen';
import { TransferDetailScreen } from './TransferDetailScreen';

const DAYS = [1, 2].map((day) => ({
  traceNumber: String(day),
  issueDate: day * 86_400_000,
  cancelable: true,
}));
const answer = (listDetails: readonly object[]) =>
  ({ data: { listDetails }, status: 200, headers: {} }) as never;

test.each([
  [
    'deposit',
    () => jest.spyOn(Apis.transfer, 'getAutoTransferDetail'),
    <TransferDetailScreen serial="7" title="Savings" />,
  ],
  [
    'bank',
    () => jest.spyOn(Apis.report, 'getAutoAchTransferDetail'),
    <AchTransferDetailScreen referenceNumber="7" title="Savings" />,
  ],
])('an order to another %s keeps its summary when it can’t be brought up to date', async (_, watch, page) => {
  const load = watch() as jest.SpyInstance;
  load.mockResolvedValue(answer(DAYS.map((day) => ({ ...day, transactionDate: day.issueDate }))));
  render(page);
  await screen.findByText(/^Transfer Counts/);
  load.mockRejectedValue(new Error('No answer'));
  await act(() => (screen.UNSAFE_getByType(PagedList).instance as PagedList<object>).refresh());
  screen.getByText(/^Transfer Counts/);
});
