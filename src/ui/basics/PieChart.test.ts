import { sliceBoundaries } from './PieChart';

test.each([
  [
    [10, 15, 30, 25, 10],
    [0, 40, 100, 220, 320, 360],
  ],
  // The last slice takes what rounding leaves over.
  [
    [1, 1, 1, 1, 1, 1, 1],
    [0, 51, 102, 153, 204, 255, 306, 360],
  ],
  [
    [1, 1000],
    [0, 0, 360],
  ],
  [[0], [0, 360]],
])('boundaries of the slices for %j', (series, boundaries) => {
  expect(sliceBoundaries(series)).toEqual(boundaries);
});
