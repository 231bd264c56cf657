import { findMistake, isPayableByMachine, toBankNumber, toQuery } from './cashRequests';

const HOUR = 3_600_000;

test.each([
  ['10000', true],
  ['1000000', true],
  ['5000', false],
  ['15000', false],
  ['', false],
])('cash machines pay out an amount of %s: %s', (amount, expected) =>
  expect(isPayableByMachine(amount)).toBe(expected),
);

test('the filter’s days begin and end at midnight in the customer’s own time zone', () => {
  const now = new Date(2026, 2, 25, 14).getTime();
  const day = toQuery({ fromDate: '2026-03-21', toDate: '2026-03-21' }, now);
  expect(day.fromDate).toBe(new Date(2026, 2, 21).getTime());
  expect(day.toDate).toBe(new Date(2026, 2, 22).getTime());
  // Without a last day, the range ends at the end of tomorrow: otherwise a phone whose clock is slow would hide a
  // request made just now.
  const tomorrow = new Date(2026, 2, 26, 23, 59, 59, 999).getTime();
  expect(toQuery({ fromDate: '2026-03-21' }, now).toDate).toBe(tomorrow);
  expect(toQuery({ status: 'EXPIRED' }, now)).toEqual({
    status: 'EXPIRED',
    fromDate: now - 30 * 24 * HOUR,
    toDate: tomorrow,
  });
});

test.each([
  [{ toDate: '2026-03-21' }, 'invalidDatePeriod'],
  [{ fromDate: '2026-03-22', toDate: '2026-03-21' }, 'invalidDatePeriod'],
  [{ fromDate: '2026-03-21', toDate: '2026-03-21' }, undefined],
  [{ fromAmount: '500000', toAmount: '100000' }, 'invalidAmountPeriod'],
  [{ fromAmount: '90000', toAmount: '100000' }, undefined],
  [{ receiverMobileNumber: '0912123456' }, 'mobileNumberInvalid'],
  [{ receiverMobileNumber: '۰۹۱۲ ۱۲۳ ۴۵۶۷' }, undefined],
])('the mistake in the filter %p: %s', (filter, mistake) => expect(findMistake(filter)).toBe(mistake));

test('the bank keeps mobile numbers with the country’s code', () =>
  expect(toBankNumber('0912 123 4567')).toBe('989121234567'));
