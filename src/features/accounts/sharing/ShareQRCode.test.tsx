import { act, fireEvent, screen } from '@testing-library/react-native';
import { openSheet } from '#/kit/ui';
import { showPhone, standStill } from '#/ui/overlays/showPhone';
import { closeModal } from '#/utils/events/sheetEvents';
import { ShareQRCode } from './ShareQRCode';

async function open(number: string, iban?: string): Promise<void> {
  const qrItems = [
    { type: 'deposit', value: number },
    { type: 'iban', value: iban },
  ] as const;
  await act(async () => openSheet(ShareQRCode, { qrItems }));
  await standStill();
}

beforeEach(async () => {
  jest.useFakeTimers();
  await showPhone();
});
afterEach(() => jest.useRealTimers());

test('a deposit without an IBAN offers no code by which nobody could pay', async () => {
  await open('120-800-4530217-1');
  expect(screen.getAllByRole('radio')).toHaveLength(1);
});

test('who has shown the IBAN of one deposit is shown that of the next', async () => {
  await open('120-800-4530217-1', 'IR1');
  expect(screen.getByRole('radio', { name: /Deposit/, checked: true })).toBeTruthy();
  fireEvent.press(screen.getByRole('radio', { name: /Iban/ }));
  await act(async () => closeModal());
  await standStill();
  await open('120-810-4530217-1', 'IR2');
  expect(screen.getByRole('radio', { name: /IR2/, checked: true })).toBeTruthy();
});
