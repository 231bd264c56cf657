import { calculateTiming, getInputsError } from './schedule';

const days = (timing: readonly string[]) => timing.map((entry) => entry.slice(0, 10)).join(' ');

test.each([
  [
    'the 31st falls on the last day of shorter months, and comes back',
    ['monthly', '2024-09-21', 8],
    '2024-09-21 2024-10-21 2024-11-20 2024-12-20 2025-01-19 2025-02-18 2025-03-20 2025-04-20',
  ],
  [
    'Esfand has 29 days in a common year',
    ['monthly', '2027-09-22', 8],
    '2027-09-22 2027-10-22 2027-11-21 2027-12-21 2028-01-20 2028-02-19 2028-03-19 2028-04-19',
  ],
  ['a year of months ends in the month before', ['monthly', '2026-03-21', 12], '2027-02-20'],
  ['weeks', ['weekly', '2025-03-01', 52], '2026-02-21'],
  ['days', ['daily', '2025-03-01', 365], '2026-02-28'],
] as const)('%s', (_, [period, start, count], expected) => {
  const timing = calculateTiming(period, start, count);
  expect(timing).toHaveLength(count);
  expect(new Set(timing.map((entry) => entry.slice(10)))).toEqual(new Set(['T0:0:00+0330']));
  expect(days(timing).endsWith(expected)).toBe(true);
  expect(timing[0]?.startsWith(start)).toBe(true);
});

test('the earliest start of a schedule is tomorrow, by the bank’s calendar day', () => {
  const tooEarly = ['Start Date cannot be today or past', 'Date for starting transfer'];
  jest.useFakeTimers({ now: Date.UTC(2026, 6, 3, 20, 29) });
  expect(getInputsError('Rent', '2026-07-03', 1)).toEqual(tooEarly);
  expect(getInputsError('Rent', '2026-07-04', 1)).toBeUndefined();
  // Just past midnight in Tehran, whatever the phone's time zone.
  jest.setSystemTime(Date.UTC(2026, 6, 3, 20, 31));
  expect(getInputsError('Rent', '2026-07-04', 1)).toEqual(tooEarly);
  expect(getInputsError('Rent', '2026-07-03')).toEqual(['Please fill in all the blank fields']);
});
