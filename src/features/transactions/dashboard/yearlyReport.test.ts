import { System } from '#/app/System';
import { fillMonths, yearUntil } from './yearlyReport';

const statement = (year: number, month: number, totalCreditAmount = 5) => ({
  issueDate: { year, month },
  totalCreditAmount,
  totalDebitAmount: 0,
});

test('months that the bank leaves out are filled in with zeros, also across the turn of the year', () => {
  // The bank leaves out one sum and sends another one as a text.
  const nothingCame = { ...statement(1403, 12), totalCreditAmount: undefined as never };
  const asText = statement(1403, 11, '5' as never);
  const months = fillMonths([nothingCame, asText, statement(1403, 2), statement(1404, 1)], {
    year: 1404,
    month: 2,
  });
  expect(months.map(({ issueDate: { year, month } }) => `${year}/${month}`)).toEqual([
    ...['1404/2', '1404/1', '1403/12', '1403/11', '1403/10', '1403/9'],
    ...['1403/8', '1403/7', '1403/6', '1403/5', '1403/4', '1403/3'],
  ]);
  expect(months.map(({ totalCreditAmount }) => totalCreditAmount)).toEqual([
    0, 5, 0, 5, 0, 0, 0, 0, 0, 0, 0, 0,
  ]);
});

test('a month without transactions is filled in, even if the bank’s response has twelve months because it contains an older one', () => {
  const present = [...Array(12).keys()]
    .filter((back) => back !== 4)
    .map((back) => statement(1403, 12 - back));
  const months = fillMonths([statement(1402, 12), ...present.reverse()], { year: 1403, month: 12 });
  expect(months.map(({ issueDate }) => issueDate.month)).toEqual([12, 11, 10, 9, 8, 7, 6, 5, 4, 3, 2, 1]);
  expect(months[4]?.totalCreditAmount).toBe(0);
});

test.each([
  ['jalali', 1403, 7, '2023-10-21', '2024-10-21'],
  ['jalali', 1403, 12, '2024-03-20', '2025-03-20'],
  ['gregorian', 2024, 2, '2023-02-28', '2024-02-29'],
])(
  'in the %s calendar, the request for the year up to %i/%i covers the right dates',
  (calendar, year, month, from, to) => {
    System.getInstance().themeConfig.localeSetting.currentCalendarType = calendar;
    const midnight = (day: string) => new Date(`${day}T00:00`).getTime();
    expect(yearUntil({ year, month })).toEqual({ fromDate: midnight(from), toDate: midnight(to) });
  },
);
