import { executionFact } from './facts';

test.each([
  ['a date only', '2027-01-19T20:30:00.000Z', '20 January 2027', undefined],
  ['date and time', new Date(2027, 0, 20, 9, 5).getTime(), '20 January 2027', '09:05'],
  ['no date yet', undefined, '', ''],
])('a payment with %s shows no more than that', (_, time, value, hour) => {
  const fact = executionFact('Transaction date', time);
  expect([fact.value, fact.time]).toEqual([value, hour]);
});
