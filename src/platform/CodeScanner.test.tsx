import { act, render } from '@testing-library/react-native';
import { type BarcodeScanningResult, CameraView } from 'expo-camera';
import { CodeScanner } from './CodeScanner';

jest.mock('expo-camera', () => ({
  Camera: { requestCameraPermissionsAsync: async () => ({ granted: true, canAskAgain: true }) },
  CameraView: () => null,
}));

test.each([
  ['Android', { data: 'Sara 09121112233', raw: 'MECARD:N:Sara;TEL:09121112233;;' }],
  ['an iPhone', { data: 'MECARD:N:Sara;TEL:09121112233;;' }],
])('a code is passed on as it is written, on %s', async (_, scanned) => {
  const onCode = jest.fn();
  const { UNSAFE_getByType } = render(<CodeScanner onCode={onCode} onRefused={jest.fn()} />);
  await act(async () => undefined);
  UNSAFE_getByType(CameraView).props.onBarcodeScanned?.(scanned as BarcodeScanningResult);
  expect(onCode).toHaveBeenCalledWith('MECARD:N:Sara;TEL:09121112233;;');
});
