import { act, fireEvent, screen } from '@testing-library/react-native';
import { i18n } from '#/i18n';
import { Services } from '#/network/Services';
import { showPhone, standStill } from '#/testing/showPhone';
import { InputScreen } from './InputScreen';

jest.useFakeTimers();

const answer = (data: object) => ({ data, status: 200, headers: {} }) as never;

test('a mobile network that the bank sends without prefixes or amounts doesn’t keep customers of other networks from a top-up', async () => {
  const chargeList = [
    { operator: 'rightel', title: 'Rightel' },
    { operator: 'mci', title: 'MCI', prefixes: ['0912'], charges: [50_000] },
    { operator: 'irancell', title: 'Irancell', prefixes: ['0935'] },
  ];
  jest.spyOn(Services, 'getTopUpList').mockResolvedValue(answer({ chargeList }));
  jest.spyOn(Services, 'topUpPreview').mockResolvedValue(answer({ appliedAmount: 55_000 }));
  await showPhone(<InputScreen />);
  await standStill();
  const type = (number: string) =>
    act(async () => fireEvent.changeText(screen.getByLabelText(i18n.topUp.simNumber), number));
  await type('09351112233');
  screen.getByText(i18n.exceptions.general_unknown);
  await type('09121234567');
  fireEvent.press(screen.getByText('50,000 Rial'));
  await standStill();
  for (const text of [/MCI$/, '09121234567', '55,000 Rial']) expect(screen.getAllByText(text)).toBeTruthy();
});
