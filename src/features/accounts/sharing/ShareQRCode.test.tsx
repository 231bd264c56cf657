import { act, fireEvent, screen } from '@testing-library/react-native';
import { openSheet } from '#/kit/ui';
import { showPhone, standStill } from '#/testing/showPhone';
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

test('a deposit without an IBAN offers only the QR code of its number', async () => {
  await open('120-800-4530217-1');
  expect(screen.getAllByRole('radio')).toHaveLength(1);
});

test('after showing the IBAN of one deposit, the customer sees the IBAN of the next one first', async () => {
  await open('120-800-4530217-1', 'IR1');
  expect(screen.getByRole('radio', { name: /Deposit/, checked: true })).toBeTruthy();
  fireEvent.press(screen.getByRole('radio', { name: /Iban/ }));
  await act(async () => closeModal());
  await standStill();
  await open('120-810-4530217-1', 'IR2');
  expect(screen.getByRole('radio', { name: /IR2/, checked: true })).toBeTruthy();
});
