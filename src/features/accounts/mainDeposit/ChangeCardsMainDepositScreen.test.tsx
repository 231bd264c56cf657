import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import { DepositPicker } from '#/kit/ui';
import { DepositUtils, Services } from '#/kit/utils';
import { ChangeCardsMainDepositScreen } from './ChangeCardsMainDepositScreen';

test('if the bank names the commission only after the customer has chosen another deposit, no screen opens', async () => {
  const deposits = ['120-1', '120-2'].map((depositNumber) => ({ depositNumber }));
  DepositUtils.setDepositCache(deposits);
  let answer = () => {};
  jest
    .spyOn(Services, 'changeCardMainDepositCommissionPreview')
    .mockReturnValue(
      new Promise((resolve) => (answer = () => resolve({ data: {}, status: 200, headers: {} } as never))),
    );
  const page = createRef<ChangeCardsMainDepositScreen>();
  render(<ChangeCardsMainDepositScreen ref={page} cardItem={{ pan: '1' }} filteredDeposits={deposits} />);
  const goOn = jest.spyOn(page.current!, 'navigateTo').mockReturnValue();
  const choose = (at: number): void =>
    void act(() => screen.UNSAFE_getByType(DepositPicker).props.onSelectItem?.(deposits[at]));
  choose(0);
  fireEvent.press(screen.getByText('Continue'));
  choose(1);
  await act(async () => answer());
  expect(goOn).not.toHaveBeenCalled();
  fireEvent.press(screen.getByText('Continue'));
  await act(async () => answer());
  expect(goOn.mock.lastCall?.[0].passProps).toMatchObject({ newCardDeposit: '120-2' });
});
