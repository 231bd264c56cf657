import { act, render, screen } from '@testing-library/react-native';
import { CounterBalance } from './CounterBalance';

test('the shown balance counts up to the exact amount, and `onComplete` is called once', () => {
  jest.useFakeTimers();
  const finish = jest.fn();
  render(<CounterBalance end={1_000_000} onComplete={finish} />);
  const shown = () => Number(String(screen.getByText(/^[\d,]+$/).props.children).replaceAll(',', ''));
  expect(shown()).toBe(0);
  act(() => jest.advanceTimersByTime(500));
  expect(shown()).toBeGreaterThan(450_000);
  expect(shown()).toBeLessThan(550_000);
  act(() => jest.advanceTimersByTime(1000));
  expect(shown()).toBe(1_000_000);
  expect(finish).toHaveBeenCalledTimes(1);
});
