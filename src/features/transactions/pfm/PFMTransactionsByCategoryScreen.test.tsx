import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { i18n } from '#/i18n';
import { Services } from '#/network/Services';
import { PFMTransactionsByCategoryScreen } from './PFMTransactionsByCategoryScreen';

test('a tag’s transactions stay when the bank’s list of categories fails later', async () => {
  let fail = (_: Error): void => undefined;
  jest.spyOn(Services, 'getAllCategories').mockReturnValue(new Promise((_, reject) => (fail = reject)));
  jest
    .spyOn(Services, 'getCategorizedTransactions')
    .mockResolvedValue({ data: { billStatements: [] }, status: 200, headers: {} } as never);
  render(
    <PFMTransactionsByCategoryScreen
      depositNumber="120-1"
      fromDate={0}
      toDate={1}
      action="DEBIT"
      selectedCategory={{ id: 5, title: 'Health' }}
      subCategoryHasTransactions={[{ id: 51, title: 'Pharmacy' }]}
    />,
  );
  await act(async () => fireEvent.press(screen.getByText('Pharmacy')));
  await act(async () => fail(new Error('No answer')));
  screen.getByText(i18n.accountInfoScreen.noDataListContent);
});
