import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { ActionList } from './ActionList';

test('a double tap on a row acts once, and the row can be pressed again', () => {
  jest.useFakeTimers();
  const onPress = jest.fn();
  render(<ActionList actionList={[{ text: 'Calculate IBAN', onPress }]} />);
  const press = (pause: number) => {
    fireEvent.press(screen.getByText('Calculate IBAN'));
    act(() => jest.advanceTimersByTime(pause));
  };
  press(100);
  press(1000);
  expect(onPress).toHaveBeenCalledTimes(1);
  press(1000);
  expect(onPress).toHaveBeenCalledTimes(2);
});
