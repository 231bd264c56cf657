import { addMonths, sortBySize, sumOf, toDegrees, toSlices } from './categoryStatistics';

const COLOURS = ['red', 'green', 'orange', 'pale', 'grey'];

test.each([
  ['the four largest and a remainder', [50, 30, 10, 5, 3, 2], [50, 1, 30, 1, 10, 1, 5, 1, 5, 1]],
  ['five as they are', [40, 30, 15, 10, 5], [40, 1, 30, 1, 15, 1, 10, 1, 5, 1]],
  ['a whole ring without a gap', [100, 0, 0], [100]],
  ['nothing for no shares', [0, 0], []],
])('the ring chart of a month’s categories shows %s', (_, shares, values) => {
  const slices = toSlices(shares, COLOURS);
  expect(slices.map(({ value }) => value)).toEqual(values);
  expect(slices.flatMap(({ colour }) => colour ?? [])).toEqual(
    COLOURS.slice(0, Math.ceil(values.length / 2)),
  );
});

test.each([
  ['gaps are equally wide', [36, 32, 10, 8, 13.1]],
  ['the smallest share is seen', [99.8, 0.1, 0.1]],
])('in the ring chart of a month’s categories %s', (_, shares) => {
  const degrees = toDegrees(toSlices(shares, COLOURS));
  expect(degrees.reduce((sum, part) => sum + part, 0)).toBe(360);
  expect(Math.min(...degrees)).toBeGreaterThan(0);
  expect(new Set(degrees.filter((__, index) => index % 2)).size).toBe(1);
});

test('categories are sorted by amount if their rounded shares are equal, and their total has exact cents', () => {
  const statistics = [
    ['a', 10.2, 25],
    // The bank may also send amounts as texts.
    ['b', '10.1', 25],
    ['c', 20.4, 50],
  ].map(([categoryTitle, categoryAmount, categoryPercent]) => ({
    categoryId: categoryTitle as string,
    categoryTitle: categoryTitle as string,
    categoryAmount: categoryAmount!,
    categoryPercent: categoryPercent!,
  }));
  expect(sortBySize(statistics).map(({ categoryTitle }) => categoryTitle)).toEqual(['c', 'a', 'b']);
  expect(sumOf(statistics, 'USD')).toBe(40.7);
});

test('adding months works across the turn of the year', () => {
  expect(addMonths({ year: 1405, month: 1 }, -1)).toEqual({ year: 1404, month: 12 });
  expect(addMonths({ year: 1404, month: 12 }, 1)).toEqual({ year: 1405, month: 1 });
});
