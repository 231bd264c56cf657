import { act, fireEvent, render, screen } from '@testing-library/react-native';
import {
  DeviceEventEmitter,
  KeyboardAvoidingView,
  type ScrollViewInstance,
  StyleSheet,
  Text,
  TextInput,
  type ViewInstance,
} from 'react-native';
import type { ReactTestInstance } from 'react-test-renderer';
import { keepFieldInSight } from '../keepFieldInSight';
import { Shell } from './Shell';

type Tell = (left: number, top: number, width: number, height: number) => void;

test('on Android, a field behind the keyboard comes into sight with the line below it', async () => {
  render(
    <Shell>
      <Text>Page</Text>
    </Shell>,
  );
  const window = () => screen.UNSAFE_getByType(KeyboardAvoidingView).children[0] as ReactTestInstance;
  const heightInside = () => 800 - Number(StyleSheet.flatten(window().props.style).paddingBottom);
  const layout = { x: 0, y: 0, width: 360, height: 800 };
  await act(async () => void fireEvent(window(), 'layout', { persist: jest.fn(), nativeEvent: { layout } }));

  const scrollTo = jest.fn();
  // Phones answer at once, with the places of the last layout.
  const page = { measureInWindow: (tell: Tell) => tell(0, 0, 360, heightInside()) };
  const place = (_: unknown, tell: Tell) => tell(0, 440, 360, 50);
  const field = { measureLayout: place, measureInWindow: (tell: Tell) => place(page, tell) };
  jest.spyOn(TextInput.State, 'currentlyFocusedInput').mockReturnValue(field as never);
  const view = { getNativeScrollRef: () => page, scrollTo } as unknown as ScrollViewInstance;
  keepFieldInSight({ view: { current: view }, content: { current: {} as ViewInstance } });

  const endCoordinates = { screenX: 0, screenY: 500, width: 360, height: 300 };
  await act(async () => void DeviceEventEmitter.emit('keyboardDidShow', { endCoordinates }));
  expect(heightInside()).toBe(500);
  fireEvent(screen.getByText('Page'), 'layout', { persist: jest.fn(), nativeEvent: { layout } });
  expect(scrollTo).toHaveBeenCalledTimes(1);
  // The end of the field, at 490, and some space below it now end above the keyboard.
  expect(440 + 50 - scrollTo.mock.lastCall[0].y).toBeLessThan(500 - 50);
});
