import { act, render } from '@testing-library/react-native';
import { createRef } from 'react';
import { Text } from 'react-native';
import { captureView } from '#/platform/capture';
import { BaseComponent } from '../base/BaseComponent';
import { CustomShare } from './CustomShare';

jest.mock('#/platform/capture', () => ({ captureView: jest.fn() }));

test.each([
  ['causes an error message', false, 1],
  ['causes none once the customer has left the page', true, 0],
])('a picture to share that can’t be created %s', async (_, leaves, told) => {
  jest.useFakeTimers();
  jest.spyOn(console, 'error').mockImplementation();
  const tell = jest.spyOn(BaseComponent.prototype, 'showError').mockReset();
  let fail = (__: Error): void => undefined;
  jest.mocked(captureView).mockReturnValue(new Promise((___, reject) => (fail = reject)));
  const share = createRef<CustomShare>();
  const { unmount } = render(<CustomShare ref={share} imageContent={() => <Text>Receipt</Text>} />);
  act(() => share.current?.shareByImage());
  await act(() => jest.advanceTimersByTimeAsync(1000));
  expect(captureView).toHaveBeenCalled();
  if (leaves) unmount();
  await act(async () => fail(new Error('No memory')));
  expect(tell).toHaveBeenCalledTimes(told);
  jest.useRealTimers();
});
