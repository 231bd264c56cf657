import { DAY, monthOf, startOfDay } from '../calendar';
import { toMajor } from '../ledger';
import { operation } from '../operation';
import { categorize, listCategories } from '../spending';
import { describeLine, findLines, ownDeposit } from '../statement';

/** Phones send midnights of their own time zone, so find the nearest one in Tehran. The last day is included. */
const periodOf = ({ fromDate, toDate }: { readonly fromDate: number; readonly toDate: number }) => {
  const nearestMidnight = (time: number) => startOfDay(time + DAY / 2);
  return { fromDate: nearestMidnight(fromDate), toDate: nearestMidnight(toDate) + DAY - 1 };
};

/** Rounds to whole percents, which are easy to read, but never shows a small share as 0. */
function percentOf(amount: number, total: number): number {
  const percent = (100 * amount) / total;
  return percent < 1 ? Math.ceil(percent * 10) / 10 : Math.round(percent);
}

const MONTH_FIELDS = { depositNumber: 'text', action: 'text', fromDate: 'number', toDate: 'number' } as const;

export const financeOperations = [
  operation({
    method: 'POST',
    path: 'pfm/report/yearly',
    access: 'customer',
    fields: { depositNumber: 'text', fromDate: 'number', toDate: 'number' },
    answer({ world: { ledger }, customer, input }) {
      const { number, currency } = ownDeposit(customer, input.depositNumber);
      const { fromDate, toDate } = periodOf(input);
      // A period ends on the last day of a month, which shows whether the app uses the Persian calendar.
      const isJalali = monthOf(toDate, true).month !== monthOf(toDate + DAY, true).month;
      const months = new Map<string, { issueDate: object; credit: number; debit: number }>();
      for (const { amount, posting } of findLines(ledger, {
        depositNumber: number,
        fromDate: fromDate + DAY,
        toDate,
        order: 'ASC',
      })) {
        const issueDate = monthOf(posting.time, isJalali);
        const key = `${issueDate.year}/${issueDate.month}`;
        const sums = months.get(key) ?? { issueDate, credit: 0, debit: 0 };
        if (amount < 0) sums.debit -= amount;
        else sums.credit += amount;
        months.set(key, sums);
      }
      return {
        depositStatements: [...months.values()].slice(-12).map(({ issueDate, credit, debit }) => ({
          issueDate,
          totalCreditAmount: toMajor(credit, currency),
          totalDebitAmount: toMajor(debit, currency),
        })),
      };
    },
  }),

  operation({
    method: 'POST',
    path: 'pfm/report/categoryStatistics',
    access: 'customer',
    fields: MONTH_FIELDS,
    answer({ world: { ledger }, customer, input, language }) {
      const { number: depositNumber, currency } = ownDeposit(customer, input.depositNumber);
      const lines = findLines(ledger, { depositNumber, action: input.action, ...periodOf(input) });
      const total = lines.reduce((sum, { amount }) => sum + amount, 0);
      return {
        categorizedBillStatements: listCategories().flatMap(({ id, title, groups }) => {
          const own = lines.filter((line) => categorize(line).id === id);
          if (own.length === 0) return [];
          const amount = own.reduce((sum, line) => sum + line.amount, 0);
          const present = new Set(own.map((line) => categorize(line).group.id));
          return {
            categoryId: id,
            categoryTitle: title[language],
            categoryAmount: toMajor(amount, currency),
            categoryPercent: percentOf(amount, total),
            subCategorizedBillStatements: groups
              .filter((group) => present.has(group.id))
              .map((group) => ({ id: group.id, title: group.title[language] })),
          };
        }),
      };
    },
  }),

  operation({
    method: 'GET',
    path: 'pfm/allCategories',
    access: 'customer',
    answer: ({ language }) =>
      listCategories().map(({ id, title, groups }) => ({
        id,
        title: title[language],
        businessInfoList: groups.map((group) => ({ id: group.id, title: group.title[language] })),
      })),
  }),

  operation({
    method: 'POST',
    path: 'pfm/transactions',
    access: 'customer',
    fields: { ...MONTH_FIELDS, length: 'number', offset: 'number', subCategoryIds: 'list' },
    answer({ world: { ledger }, customer, input, language }) {
      const { number: depositNumber, currency } = ownDeposit(customer, input.depositNumber);
      const { action, offset, length, subCategoryIds } = input;
      const lines = findLines(ledger, { depositNumber, action, ...periodOf(input) }).filter((line) =>
        subCategoryIds.includes(categorize(line).group.id),
      );
      return {
        billStatements: lines.slice(offset, offset + length).map((line) => {
          const { id, title, group } = categorize(line);
          const { amount, ...row } = describeLine(ledger, depositNumber, line, language);
          return {
            categorySubGroup: { title: group.title[language], parentId: id, parentTitle: title[language] },
            transferAmount: amount,
            date: row.date,
            balance: row.balance,
            referenceNumber: row.referenceNumber,
            description: row.description,
          };
        }),
        hasMoreItem: lines.length > offset + length,
        currency,
      };
    },
  }),
];
