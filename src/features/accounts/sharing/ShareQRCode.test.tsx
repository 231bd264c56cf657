import { act, screen } from '@testing-library/react-native';
import { openSheet } from '#/kit/ui';
import { showPhone } from '#/ui/overlays/showPhone';
import { ShareQRCode } from './ShareQRCode';

test('a deposit without an IBAN offers no code by which nobody could pay', async () => {
  await showPhone();
  const qrItems = [{ type: 'deposit', value: '120-800-4530217-1' }, { type: 'iban' }] as const;
  await act(async () => openSheet(ShareQRCode, { qrItems }));
  expect(screen.getAllByRole('radio')).toHaveLength(1);
});
