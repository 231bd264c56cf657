import { act, screen } from '@testing-library/react-native';
import { i18n } from '#/i18n';
import { showPhone } from '#/testing/showPhone';
import { openSheet } from '../sheets/openSheet';
import { DepositMore } from './DepositSlider';

const { totalBalance, blockedAmount } = i18n.accountInfoScreen;

test.each([
  ['none', {}, [false, false]],
  ['a total, of which nothing is blocked', { total: 0, blockedAmount: 0 }, [true, false]],
  ['a total, of which some is blocked', { total: '50', blockedAmount: 20 }, [true, true]],
])('shows only the amounts that the bank has sent for a deposit: %s', async (_, amounts, shown) => {
  await showPhone();
  const deposit = { depositNumber: '120-920-4530217-1', balanceCurrency: 'USD', ...amounts };
  const sheet = await act(async () => openSheet(DepositMore, { deposit }));
  const isShown = (label: string) => screen.queryByText(new RegExp(`^${label}`)) !== null;
  expect([totalBalance, blockedAmount].map(isShown)).toEqual(shown);
  act(() => sheet.dismiss());
});
