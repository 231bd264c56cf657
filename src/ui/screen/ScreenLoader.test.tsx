import { act, render, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import { Keyboard, View } from 'react-native';
import { ScreenLoader } from './ScreenLoader';

test('the loading veil follows `setLoading` and the `loading` property, whichever changed last', () => {
  const loader = createRef<ScreenLoader>();
  const isUp = () => screen.toJSON() !== null;
  render(<ScreenLoader ref={loader} />);
  expect(isUp()).toBe(false);
  act(() => loader.current?.setLoading(true));
  expect(isUp()).toBe(true);
  act(() => loader.current?.setLoading(false));
  expect(isUp()).toBe(false);

  act(() => loader.current?.setLoading(true));
  // The parent component renders again for another reason, without a change of `loading`.
  screen.rerender(<ScreenLoader ref={loader} />);
  expect(isUp()).toBe(true);
  screen.rerender(<ScreenLoader ref={loader} loading />);
  screen.rerender(<ScreenLoader ref={loader} />);
  expect(isUp()).toBe(false);
  screen.rerender(<ScreenLoader ref={loader} loading />);
  expect(isUp()).toBe(true);
});

test('the keyboard is closed before the loading veil is drawn, or iPhones would open it again afterwards', () => {
  const steps: string[] = [];
  jest.spyOn(Keyboard, 'dismiss').mockImplementation(() => void steps.push('keyboard'));
  render(
    <>
      <View ref={() => void steps.push('drawn')} />
      <ScreenLoader loading />
    </>,
  );
  expect(steps.slice(0, 2)).toEqual(['keyboard', 'drawn']);
});
