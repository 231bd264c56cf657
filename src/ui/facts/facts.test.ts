import { executionFact } from './facts';

test.each([
  ['a scheduled day', '2027-01-19T20:30:00.000Z', '20 January 2027', undefined],
  ['a moment', new Date(2027, 0, 20, 9, 5).getTime(), '20 January 2027', '09:05'],
  ['nothing yet', undefined, '', ''],
])('a payment on %s tells no more than the bank has said', (_, time, value, hour) => {
  const fact = executionFact('Transaction date', time);
  expect([fact.value, fact.time]).toEqual([value, hour]);
});
