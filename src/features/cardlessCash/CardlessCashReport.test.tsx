import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { i18n } from '#/i18n';
import { Services } from '#/kit/utils';
import { Command } from '#/network/Command';
import { CardlessCashReport } from './CardlessCashReport';

test('a cash request counts as cancelled even if the bank’s answer to the cancellation got lost', async () => {
  const { cancelRequest, statusList } = i18n.cardlessCash;
  let status = 'REGISTERED';
  jest.spyOn(Services, 'getCardlessCashReport').mockImplementation(async () => {
    const request = { referenceId: 1, depositNumber: '1', amount: 10_000, expirationDate: Infinity, status };
    return { data: { infos: [request] }, status: 200, headers: {} } as never;
  });
  jest.spyOn(Services, 'cancelCardlessCash').mockReturnValue(
    new Command('binds', async () => {
      status = 'CANCELED';
      throw new Error('No answer');
    }),
  );
  render(<CardlessCashReport />);
  await screen.findByText(statusList.REGISTERED);
  await act(async () => fireEvent.press(screen.getByText(cancelRequest)));
  await screen.findByText(statusList.CANCELED);
});
