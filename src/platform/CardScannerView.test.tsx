import { render } from '@testing-library/react-native';
import { DeviceEventEmitter, Platform } from 'react-native';
import { CardScannerView } from './CardScannerView';

const mockCloseCamera = jest.fn();
jest.mock('./nativeModule', () => ({
  findNativeModule: () => ({ closeCamera: () => mockCloseCamera() as unknown }),
}));

test('the card scanner keeps an iPhone’s camera open until the scan ends, however often it is rendered', () => {
  jest.replaceProperty(Platform, 'OS', 'ios');
  const onCompleted = jest.fn();
  const scanner = (take: (cardNumber: string) => void) => (
    <CardScannerView banksIIN={['603799']} onCompleted={take} onFailed={() => undefined} />
  );
  const view = render(scanner(() => undefined));
  view.rerender(scanner(onCompleted));
  expect(mockCloseCamera).not.toHaveBeenCalled();
  DeviceEventEmitter.emit('onCardScanCompleted', '6037991650146829');
  view.unmount();
  DeviceEventEmitter.emit('onCardScanCompleted', '6037991650146829');
  expect(onCompleted.mock.calls).toEqual([['6037991650146829']]);
  expect(mockCloseCamera).toHaveBeenCalledTimes(1);
});
