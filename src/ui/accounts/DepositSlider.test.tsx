import { act, screen } from '@testing-library/react-native';
import { i18n } from '#/i18n';
import { showPhone } from '../overlays/showPhone';
import { openSheet } from '../sheets/openSheet';
import { DepositMore } from './DepositSlider';

const { totalBalance, blockedAmount } = i18n.accountInfoScreen;

test.each([
  ['that the bank has left out', {}, [false, false]],
  ['of which nothing is blocked', { total: 0, blockedAmount: 0 }, [true, false]],
  ['of which some is blocked', { total: '50', blockedAmount: 20 }, [true, true]],
])('a deposit names no amounts but its own: one %s', async (_, amounts, shown) => {
  await showPhone();
  const deposit = { depositNumber: '120-920-4530217-1', balanceCurrency: 'USD', ...amounts };
  const sheet = await act(async () => openSheet(DepositMore, { deposit }));
  const isShown = (label: string) => screen.queryByText(new RegExp(`^${label}`)) !== null;
  expect([totalBalance, blockedAmount].map(isShown)).toEqual(shown);
  act(() => sheet.dismiss());
});
