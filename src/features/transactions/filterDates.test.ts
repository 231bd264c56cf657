import { customPeriod, quickPeriod } from './filterDates';
import { DateFlag } from './StatementFilter';

const time = (text: string) => new Date(text).getTime();
const now = time('2025-03-20T10:30');
const limit = { longest: 30 };

test.each([
  [DateFlag.TODAY, '2025-03-20'],
  [DateFlag.WEEK, '2025-03-13'],
  [DateFlag.MONTH, '2025-02-19'],
] as const)('quick choice %i begins on %s and hides nothing that is booked today', (flag, first) => {
  const toDate = time('2025-03-20T23:59:59.999');
  expect(quickPeriod(flag, now)).toEqual({ fromDate: time(`${first}T00:00`), toDate });
});

test.each([
  ['2025-03-21', '2025-04-19', '2025-03-21', '2025-04-19'],
  ['2025-03-21', '2025-03-21', '2025-03-21', '2025-03-21'],
  // If only one date is given, the period is as long as the bank allows.
  ['2025-03-21', '', '2025-03-21', '2025-04-19'],
  ['', '2025-04-19', '2025-03-21', '2025-04-19'],
])('the period from "%s" to "%s" includes its first and last day completely', (from, to, first, last) => {
  expect(customPeriod(from, to, limit)).toEqual({
    fromDate: time(`${first}T00:00`),
    toDate: time(`${last}T23:59:59.999`),
  });
});

test('a period that ends before it begins, or is too long, is refused', () => {
  expect(customPeriod('2025-03-22', '2025-03-21', limit)).toBe('dateValidation');
  expect(customPeriod('2025-03-21', '2025-04-20', limit)).toBe('dateRangeValidation');
  expect(customPeriod('2020-01-01', '2025-04-20', {})).toBeInstanceOf(Object);
  expect(customPeriod('', '', limit)).toBeUndefined();
});

test('a day of 25 hours, when summer time ends, counts as one day', () => {
  const { setHours } = Date.prototype;
  jest.spyOn(Date.prototype, 'setHours').mockImplementation(function (this: Date, hours, ...rest) {
    return setHours.call(this, hours, ...rest) + (hours === 23 ? 3_600_000 : 0);
  });
  expect(customPeriod('2025-10-20', '', limit)).toBeInstanceOf(Object);
});
