import { act, render } from '@testing-library/react-native';
import { KeyboardAvoidingView, Platform } from 'react-native';
import { WebView } from 'react-native-webview';
import { WidgetUtils } from '#/kit/utils';
import { WidgetStoreScreen } from './WidgetStoreScreen';
import { WidgetWebViewScreen } from './WidgetWebViewScreen';

jest.mock('react-native-webview', () => ({ WebView: () => null }));

/** The web views of iPhones make room themselves, so a page that does it too ends in an empty half of the screen. */
test.each([
  [
    'a provider’s page',
    <WidgetWebViewScreen componentId="1" clientId="1" urlId="https://insurance.example/" />,
  ],
  ['the store', <WidgetStoreScreen componentId="1" />],
])('on an iPhone, room for the keyboard is made only once in %s', async (_, page) => {
  const phone = jest.replaceProperty(Platform, 'OS', 'ios');
  jest.spyOn(WidgetUtils, 'getWidgetJWTToken').mockResolvedValue('1');
  const { UNSAFE_getByType, UNSAFE_queryByType } = render(page);
  await act(async () => undefined);
  expect(UNSAFE_getByType(WebView)).toBeTruthy();
  expect(UNSAFE_queryByType(KeyboardAvoidingView)).toBeNull();
  phone.restore();
});
