/** @jest-environment node */
import { DAY } from './calendar';
import { openTestBank, type TestBank } from './testBank';
import type { TestClient } from './testClient';

/**
 * A fixed clock makes the expected dates below certain: 20 October 2025 is in the seventh month of
 * 1404 in the Jalali calendar.
 */
const now = Date.UTC(2025, 9, 20, 8);
let bank: TestBank;
let app: TestClient;
let depositNumbers: string[];

// Both tests share one bank and one login. They only ask for reports, so neither depends on what
// the other has done.
beforeAll(async () => {
  bank = await openTestBank(() => now);
  app = await bank.enter('demo');
  const { data } = await app.post<{ depositList: { deposit: { depositNumber: string } }[] }>('deposit/list');
  depositNumbers = data.depositList.map(({ deposit }) => deposit.depositNumber);
});
afterAll(() => bank.close());

test('a statement is a PDF file of the lines that the customer chose', async () => {
  const [depositNumber] = depositNumbers;
  const open = async (filter: object) => {
    const answer = await app.post<{ result: string }>('deposit/transactions/pdf', {
      depositNumber,
      ...filter,
    });
    // Latin-1 turns each byte into one character, so positions in this string are byte positions
    // in the file. The check of the object table below needs that; UTF-8 would shift them.
    return Buffer.from(answer.data.result, 'base64').toString('latin1');
  };
  // Matches only dates followed by a time, so a date that stands alone isn't counted.
  const dates = (file: string) => file.match(/\d{4}\/\d\d\/\d\d(?= \d\d:\d\d)/g) ?? [];

  const whole = await open({ calendar: 'jalali' });
  expect(dates(whole).length).toBeGreaterThan(100);
  // The newest line comes first, so the first date is in the month of `now`.
  expect(dates(whole)[0]).toMatch(/^1404\/07/);
  const month = await open({ fromDate: now - 30 * DAY, toDate: now, action: 'DEBIT' });
  expect(dates(month).length).toBeGreaterThan(0);
  // The last date is the oldest. With the year first and padded numbers, comparing texts compares
  // dates; 30 days before `now` is 20 September.
  expect(dates(month).at(-1)! >= '2025/09/20').toBe(true);

  // PDF readers find every object by its position in the file.
  const table = Number(/startxref\n(\d+)/.exec(whole)?.[1]);
  // Takes only the entries marked "n", for objects in use. The free entry for object 0 is skipped,
  // so index 0 belongs to object 1.
  const places = [...whole.slice(table).matchAll(/^(\d{10}) 00000 n/gm)].map(([, place]) => Number(place));
  expect(places.length).toBeGreaterThan(4);
  places.forEach((place, index) => expect(whole.startsWith(`${index + 1} 0 obj`, place)).toBe(true));
});

interface Year {
  readonly depositStatements: readonly {
    readonly issueDate: { readonly month: number; readonly year: number };
    readonly totalCreditAmount: number;
    readonly totalDebitAmount: number;
  }[];
}
interface Categories {
  readonly categorizedBillStatements: readonly {
    readonly categoryId: string;
    readonly categoryAmount: number;
    readonly subCategorizedBillStatements: readonly { readonly id: string }[];
  }[];
}
interface Lines {
  readonly billStatements: readonly { readonly transferAmount: number }[];
}

const sum = (amounts: readonly number[]): number => amounts.reduce((total, amount) => total + amount, 0);

test('the reports by month and category match the lines, also for a phone abroad', async () => {
  // Midnights in Berlin, where the phone is.
  const day = (month: number, date: number) => Date.UTC(2025, month - 1, date) - 2 * 3_600_000;
  for (const depositNumber of depositNumbers) {
    const { data: year } = await app.post<Year>('pfm/report/yearly', {
      depositNumber,
      fromDate: day(10, 31) - 365 * DAY,
      toDate: day(10, 31),
    });
    // Undefined if the report has no such month; the comparison below then expects zero.
    const september = year.depositStatements.find(({ issueDate }) => issueDate.month === 9);
    for (const action of ['DEBIT', 'CREDIT']) {
      // `toDate` is the midnight at which 30 September begins, so the totals agree only if both
      // reports treat the lines of that day alike.
      const month = { depositNumber, action, fromDate: day(9, 1), toDate: day(9, 30) };
      const { data } = await app.post<Categories>('pfm/report/categoryStatistics', month);
      const amounts = data.categorizedBillStatements.map(({ categoryAmount }) => categoryAmount);
      const expected = action === 'DEBIT' ? september?.totalDebitAmount : september?.totalCreditAmount;
      // Compares sizes only, because the two reports may give debits different signs.
      // `toBeCloseTo` allows for rounding when decimal amounts are added.
      expect(Math.abs(sum(amounts))).toBeCloseTo(expected ?? 0);
      for (const category of data.categorizedBillStatements) {
        const subCategoryIds = category.subCategorizedBillStatements.map(({ id }) => id);
        // Asks for the lines with the group ids that the report itself gave. The length has to be
        // larger than the number of lines in a category, or the sum would be too small.
        const lines = await app.post<Lines>('pfm/transactions', {
          ...month,
          subCategoryIds,
          offset: 0,
          length: 1000,
        });
        // Here the signs must agree too: lines and category amounts are compared without
        // `Math.abs`.
        expect(sum(lines.data.billStatements.map((line) => line.transferAmount))).toBeCloseTo(
          category.categoryAmount,
        );
      }
    }
  }
});
