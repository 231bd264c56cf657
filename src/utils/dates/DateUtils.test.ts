import { System } from '#/app/System';
import { DateUtils } from './DateUtils';

const { localeSetting } = System.getInstance().themeConfig;
const DAY = 86_400_000;

beforeEach(() => {
  localeSetting.currentCalendarType = 'jalali';
});
afterEach(() => jest.useRealTimers());

test('two centuries of days agree with the platform’s own Persian calendar', () => {
  const judge = new Intl.DateTimeFormat('en-u-ca-persian-nu-latn', {
    year: 'numeric',
    month: 'numeric',
    day: 'numeric',
  });
  for (
    let time = new Date(1900, 0, 1, 12).getTime();
    time < new Date(2100, 0, 1).getTime();
    time += 7 * DAY
  ) {
    const parts = Object.fromEntries(judge.formatToParts(time).map(({ type, value }) => [type, value]));
    expect(DateUtils.toJalaliDate(time, 'YYYY/M/D')).toBe(`${parts.year}/${parts.month}/${parts.day}`);
  }
});

test.each([
  ['2024-03-20', '1403/01/01'],
  ['2025-03-20', '1403/12/30'],
  ['2025-03-21', '1404/01/01'],
  ['1979-02-11', '1357/11/22'],
])('%s is %s in the Jalali calendar, and back', (day, jalali) => {
  expect(DateUtils.toLocaleDate(day, DateUtils.Formats.simpleDate8)).toBe(jalali);
  expect(DateUtils.convertToMillisecond(jalali)).toBe(new Date(`${day}T00:00`).getTime());
});

test('the letters of a date pattern are replaced correctly in both calendars', () => {
  const time = new Date(2024, 2, 21, 9, 5, 7);
  expect(DateUtils.toJalaliDate(time)).toBe('Thursday 2 Farvardin 1403 - 09:05:07');
  expect(DateUtils.toGregorianDate(time)).toBe('Thursday 21 March 2024 - 09:05:07');
  expect(DateUtils.toJalaliDate(time, DateUtils.Formats.simpleDateAndTime)).toBe('2,1,03 - 09:05');
  expect(DateUtils.toLocaleDate('', 'YYYY')).toBe('');
});

test.each([
  ['jalali', 1403, 12, 30],
  ['jalali', 1404, 12, 29],
  ['jalali', 1403, 7, 30],
  ['gregorian', 2024, 2, 29],
  ['gregorian', 2100, 2, 28],
])('in the %s calendar month %d/%d has %d days', (calendar, year, month, days) => {
  localeSetting.currentCalendarType = calendar;
  expect(DateUtils.getLastDayOfMonth(year, month)).toBe(days);
});

test.each([
  ['9999-12-31', '9378/10/10', '9999/12/31'],
  ['0001-01-01T00:00:00', '-621/10/11', '1/01/01'],
  ['soon', '', ''],
])('the date %s from the bank causes no error', (date, jalali, gregorian) => {
  expect(DateUtils.toJalaliDate(date, 'YYYY/MM/DD')).toBe(jalali);
  expect(DateUtils.toGregorianDate(date, 'YYYY/MM/DD')).toBe(gregorian);
});

test.each([
  ['its midnight in Tehran', '2027-01-19T20:30:00.000Z', '1405/10/30'],
  ['its midnight in Greenwich', Date.UTC(2027, 0, 20), '1405/10/30'],
  ['no time', '2027-01-20', '1405/10/30'],
  ['a midnight of one of Tehran’s last summer times', '2021-07-01T19:30:00.000Z', '1400/04/11'],
])('a cheque’s due date that the bank sends with %s is the same day on every phone', (_, day, expected) => {
  expect(DateUtils.toLocaleDay(day, 'YYYY/MM/DD')).toBe(expected);
});

test.each([
  ['jalali', '05/10/04'],
  ['gregorian', '2026/12/25'],
])('a short date in the %s calendar has a year that can’t be misread', (calendar, expected) => {
  localeSetting.currentCalendarType = calendar;
  expect(DateUtils.toLocaleDate('2026-12-25', DateUtils.withClearYear(DateUtils.Formats.simpleDate4))).toBe(
    expected,
  );
});

test('tomorrow may lie in the next month', () => {
  jest.useFakeTimers({ now: new Date(2025, 2, 31, 20) });
  expect(DateUtils.isTomorrow(new Date(2025, 3, 1, 8))).toBe(true);
  expect(DateUtils.isTomorrow(new Date(2025, 2, 31, 23))).toBe(false);
  expect(DateUtils.isToday(new Date(2025, 2, 31, 1))).toBe(true);
});
