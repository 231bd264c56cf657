import { DateUtils } from '#/utils/dates/DateUtils';
import { bankClock } from './bankClock';

const DAY = 86_400_000;
const HTTP_DATE = 'Thu, 24 Dec 2026 10:00:00 GMT';
const bankTime = Date.parse(HTTP_DATE);

beforeEach(() => jest.useFakeTimers({ now: bankTime + 2 * DAY }));
afterEach(() => jest.useRealTimers());

test('the date follows the clock in the bank’s answers, and small delays don’t shift the time', () => {
  const readAfter = (time: number, headers: Record<string, string>, asked = time): number => {
    jest.setSystemTime(time);
    bankClock.heed(headers, asked);
    return bankClock.now();
  };
  const phoneTime = bankTime + 2 * DAY;
  expect(readAfter(phoneTime, {})).toBe(phoneTime);
  expect(readAfter(phoneTime, { date: HTTP_DATE })).toBe(bankTime);
  expect([DateUtils.isToday(bankTime), DateUtils.isToday(phoneTime)]).toEqual([true, false]);
  // Neither an answer within the same second nor one that took 20 seconds changes the clock.
  expect(readAfter(phoneTime + 900, { date: HTTP_DATE })).toBe(bankTime + 900);
  expect(readAfter(phoneTime + 20_000, { date: HTTP_DATE })).toBe(bankTime + 20_000);
  expect(readAfter(phoneTime + 21_000, {})).toBe(bankTime + 21_000);
  // The phone's own clock has been corrected.
  expect(readAfter(bankTime + 400, { date: HTTP_DATE })).toBe(bankTime);
  // The phone was asleep for a day between the request and its answer.
  expect(readAfter(bankTime + DAY, { date: HTTP_DATE }, bankTime)).toBe(bankTime + DAY - 400);
});
