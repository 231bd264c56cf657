import { readTime, toGregorianFields, toJalaliFields } from './calendar';

test.each([
  ['2024-03-20T03:06:21.007Z', 1710903981007],
  ['2024-02-29T23:59:59.999Z', Date.UTC(2024, 1, 29, 23, 59, 59, 999)],
  ['2024-03-20T03:06:21Z', 1710903981000],
  ['2024-03-20T06:36:21.000+03:30', 1710903981000],
  ['2024-03-20T03:06:21', new Date(2024, 2, 20, 3, 6, 21).getTime()],
  ['2024-03-20', new Date(2024, 2, 20).getTime()],
  ['1710903981007', 1710903981007],
  ['2024-13-20T03:06:21.007Z', NaN],
  ['yesterday', NaN],
])('the time %s is read as %d milliseconds since 1970', (text, time) => expect(readTime(text)).toBe(time));

test('Jalali dates agree with the platform’s own Persian calendar', () => {
  const format = new Intl.DateTimeFormat('en-u-ca-persian', { timeZone: 'UTC', dateStyle: 'short' });
  for (let time = Date.UTC(1950, 0, 1); time < Date.UTC(2080, 0, 1); time += 17 * 86_400_000) {
    const date = new Date(time);
    const fields = { year: date.getUTCFullYear(), month: date.getUTCMonth() + 1, day: date.getUTCDate() };
    const { year, month, day } = toJalaliFields(fields);
    expect(format.format(date)).toBe(`${month}/${day}/${year} AP`);
    expect(toGregorianFields({ year, month, day })).toEqual(fields);
  }
});
