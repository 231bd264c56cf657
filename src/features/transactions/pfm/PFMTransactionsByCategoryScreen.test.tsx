import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { i18n } from '#/i18n';
import { DeviceErrors, ServiceCallError } from '#/network/ServiceCallError';
import { Services } from '#/network/Services';
import { PFMTransactionsByCategoryScreen } from './PFMTransactionsByCategoryScreen';

const page = (
  <PFMTransactionsByCategoryScreen
    depositNumber="120-1"
    fromDate={0}
    toDate={1}
    action="DEBIT"
    selectedCategory={{ id: 5, title: 'Health' }}
    subCategoryHasTransactions={[{ id: 51, title: 'Pharmacy' }]}
  />
);

beforeEach(() => {
  jest
    .spyOn(Services, 'getCategorizedTransactions')
    .mockResolvedValue({ data: { billStatements: [] }, status: 200, headers: {} } as never);
});

test('a tag’s transactions stay on screen when the request for the categories fails later', async () => {
  let fail = (_: Error): void => undefined;
  jest.spyOn(Services, 'getAllCategories').mockReturnValue(new Promise((_, reject) => (fail = reject)));
  render(page);
  await act(async () => fireEvent.press(screen.getByText('Pharmacy')));
  await act(async () => fail(new Error('No answer')));
  screen.getByText(i18n.accountInfoScreen.noDataListContent);
});

test('if the finance service refuses the session, the customer is told to log in again', async () => {
  const error = { key: DeviceErrors.GENERAL_UNKNOWN };
  const load = jest
    .spyOn(Services, 'getAllCategories')
    .mockRejectedValue(new ServiceCallError({ status: 401, data: { error } }));
  render(page);
  await screen.findByText(i18n.exceptions.session_expire_error);
  load.mockResolvedValue({ data: [{ id: 5 }], status: 200, headers: {} } as never);
  fireEvent.press(screen.getByText(i18n.general.tryAgain));
  await screen.findByText(i18n.accountInfoScreen.noDataListContent);
});

test('a transaction without a category is shown too', async () => {
  const billStatements = [{ transferAmount: -2500, date: 1 }];
  jest.spyOn(Services, 'getAllCategories').mockResolvedValue({ data: [{ id: 5 }], status: 200, headers: {} });
  jest
    .spyOn(Services, 'getCategorizedTransactions')
    .mockResolvedValue({ data: { billStatements }, status: 200, headers: {} } as never);
  render(page);
  await screen.findByText(/2,500/);
});
