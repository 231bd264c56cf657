import {
  AccessibilityInfo,
  type LayoutChangeEvent,
  type ScrollEvent,
  type ScrollViewInstance,
} from 'react-native';
import { type Progress, Reading } from './Reading';

jest.useFakeTimers();

const WINDOW = 500;
const SOON = 200;

/** Lays out a text of this height in a scroll view that isn't moving. */
function show(height: number) {
  let progress: Progress = 'opening';
  const reading = new Reading((now) => (progress = now));
  const sizeOf = (size: number) =>
    ({ nativeEvent: { layout: { x: 0, y: 0, width: 300, height: size } } }) as LayoutChangeEvent;
  const scrollTo = ({ y }: { y: number }) =>
    reading.scroller.onScroll({ nativeEvent: { contentOffset: { x: 0, y } } } as ScrollEvent);
  reading.scroller.ref.current = { scrollTo } as unknown as ScrollViewInstance;
  reading.scroller.onLayout(sizeOf(WINDOW));
  reading.onLayout(sizeOf(height));
  const wait = (time: number): Progress => {
    jest.advanceTimersByTime(time);
    return progress;
  };
  wait(SOON);
  return { reading, scrollTo, wait, grow: (size: number) => reading.onLayout(sizeOf(size)) };
}

test.each([
  ['in sight at once', WINDOW + 10, 'short'],
  ['whose last line is cut in half', WINDOW + 23, 'begun'],
  ['that goes on', 3 * WINDOW, 'begun'],
])('a text %s (%d points high) counts as "%s"', (_, height, progress) => {
  expect(show(height).wait(SOON)).toBe(progress);
});

test('text that is added after the end was visible must be read too', () => {
  const { grow, scrollTo, wait } = show(300);
  grow(400);
  expect(wait(SOON)).toBe('ended');
  grow(3 * WINDOW);
  expect(wait(SOON)).toBe('begun');
  scrollTo({ y: 2 * WINDOW });
  expect(wait(SOON)).toBe('ended');
  scrollTo({ y: 0 });
  expect(wait(SOON)).toBe('ended');
});

test('a new text must be read from its start, also if the previous one was scrolled to its end', () => {
  const { reading, scrollTo, wait } = show(3 * WINDOW);
  scrollTo({ y: 2 * WINDOW });
  expect(wait(SOON)).toBe('ended');
  reading.restart();
  expect(wait(SOON)).toBe('begun');
});

test.each([
  ['sees the text pages through it', false, 'begun'],
  ['hears it is at its end with one press', true, 'ended'],
])('a customer who %s', async (_, isReadAloud, progress) => {
  jest.spyOn(AccessibilityInfo, 'isScreenReaderEnabled').mockResolvedValue(isReadAloud);
  const { reading, wait } = show(5 * WINDOW);
  await reading.readOn();
  expect(wait(SOON)).toBe(progress);
});
