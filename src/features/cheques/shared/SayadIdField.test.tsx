import { fireEvent, render, screen } from '@testing-library/react-native';
import { i18n } from '#/i18n';
import { QRCodeManager } from '#/ui/camera/QRCodeManager';
import { SayadIdField } from './SayadIdField';

test('a second cheque that the camera sees while it closes does not replace the first', () => {
  const open = jest.spyOn(QRCodeManager, 'popQrScannerModal').mockImplementation();
  const onChange = jest.fn();
  render(<SayadIdField value="" onChange={onChange} />);
  for (const codes of [['Zarvin', '4302177001100002', '4302177001100003'], ['4302177001100004']]) {
    fireEvent.press(screen.getByRole('button', { name: i18n.otp.qrScannerScreen.scanBtnTitle }));
    for (const data of codes) open.mock.lastCall?.[0].onBarCodeRead({ data });
  }
  expect(onChange.mock.calls).toEqual([['4302177001100002'], ['4302177001100004']]);
});
