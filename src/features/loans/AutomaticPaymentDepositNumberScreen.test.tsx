import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Command } from '#/network/Command';
import { Services } from '#/network/Services';
import { AccountUtils } from '#/utils/accounts/AccountUtils';
import { DepositUtils } from '#/utils/deposits/DepositUtils';
import { AutomaticPaymentDepositNumberScreen } from './AutomaticPaymentDepositNumberScreen';

const press = (name: string) => act(async () => fireEvent.press(screen.getByRole('button', { name })));

test('the automatic payment ends only if the customer has erased the deposit', async () => {
  jest.spyOn(AccountUtils, 'loadMissing').mockResolvedValue();
  const answer = async () => ({ data: {}, status: 200, headers: {} });
  const change = jest
    .spyOn(Services, 'changeLoanAutoPaymentDeposit')
    .mockReturnValue(new Command('binds', answer));
  render(
    <AutomaticPaymentDepositNumberScreen
      loanItem={{ loanNumber: '7' }}
      loanDetails={{ automaticPaymentDepositNumber: '120-1' }}
    />,
  );
  await press('Confirm');
  // The paying deposit may belong to another customer, and is then missing from this customer's list of deposits.
  act(() => DepositUtils.setDepositCache([{ depositNumber: '131-3' }]));
  await press('Confirm');
  expect(change).not.toHaveBeenCalled();

  act(() => DepositUtils.setDepositCache([{ depositNumber: '131-3' }, { depositNumber: '120-1' }]));
  await press('Confirm');
  await press('erase');
  await press('Confirm');
  expect(change.mock.calls).toEqual([
    [{ loanNumber: '7', depositNumber: '120-1' }],
    [{ loanNumber: '7', depositNumber: undefined }],
  ]);
});
