import type { Currency } from './ledger';
import { text, type Text } from './texts';

/** What customers can open from the app; amounts in whole units of the currency. */
export interface DepositProduct {
  readonly code: string;
  readonly name: Text;
  readonly group: string;
  readonly currency: Currency;
  readonly minimum: number;
  /** The term in months; no fixed term if absent. */
  readonly months?: number;
  /** Yearly interest in percent; none, when absent. */
  readonly rate?: number;
  readonly takesMoney: boolean;
  readonly givesMoney: boolean;
}

const MILLION = 1_000_000;

/** Money can be paid in and taken out at any time. */
const OPEN = { takesMoney: true, givesMoney: true } as const;
/** The money stays in the deposit until the end of its term. */
const TERM = { takesMoney: false, givesMoney: false } as const;

export const DEPOSIT_PRODUCTS: readonly DepositProduct[] = [
  {
    code: '810',
    name: text('قرض‌الحسنه پس‌انداز', 'Interest-free savings'),
    group: 'PASANDAZ',
    currency: 'IRR',
    minimum: 500_000,
    ...OPEN,
  },
  {
    code: '815',
    name: text('قرض‌الحسنه نیکوکاری', 'Interest-free charity savings'),
    group: 'PASANDAZ',
    currency: 'IRR',
    minimum: 0,
    ...OPEN,
  },
  {
    code: '800',
    name: text('کوتاه‌مدت عادی', 'Short term'),
    group: 'SHORT_ACCOUNT',
    currency: 'IRR',
    minimum: 1 * MILLION,
    rate: 5,
    ...OPEN,
  },
  {
    code: '830',
    name: text('کوتاه‌مدت ویژه سه‌ماهه', 'Special short term, three months'),
    group: 'SPECIAL_SHORT_ACCOUNT',
    currency: 'IRR',
    minimum: 50 * MILLION,
    months: 3,
    rate: 12,
    ...TERM,
  },
  {
    code: '850',
    name: text('بلندمدت یک‌ساله', 'One year'),
    group: 'LONG_ACCOUNT',
    currency: 'IRR',
    minimum: 10 * MILLION,
    months: 12,
    rate: 20.5,
    ...TERM,
  },
  {
    code: '852',
    name: text('بلندمدت دوساله', 'Two years'),
    group: 'LONG_ACCOUNT',
    currency: 'IRR',
    minimum: 10 * MILLION,
    months: 24,
    rate: 21.5,
    ...TERM,
  },
  {
    code: '870',
    name: text('بلندمدت ویژه سه‌ساله آتیه فرزندان', "Special long term for children's future, three years"),
    group: 'SPECIAL_LONG_ACCOUNT',
    currency: 'IRR',
    minimum: 100 * MILLION,
    months: 36,
    rate: 22.5,
    takesMoney: true,
    givesMoney: false,
  },
  {
    code: '920',
    name: text('قرض‌الحسنه پس‌انداز ارزی', 'Interest-free savings in dollars'),
    group: 'PASANDAZ',
    currency: 'USD',
    minimum: 100,
    ...OPEN,
  },
  {
    code: '950',
    name: text('بلندمدت ارزی یک‌ساله', 'One year in dollars'),
    group: 'LONG_ACCOUNT',
    currency: 'USD',
    minimum: 1_000,
    months: 12,
    rate: 3,
    ...TERM,
  },
  // The app lists the following products too, but customers can open them at a branch only.
  {
    code: '100',
    name: text('جاری', 'Current'),
    group: 'JARI_ACCOUNT',
    currency: 'IRR',
    minimum: 10 * MILLION,
    ...OPEN,
  },
  {
    code: '880',
    name: text('اندوخته', 'Saved'),
    group: 'ANDOKHTE_ACCOUNT',
    currency: 'IRR',
    minimum: 5 * MILLION,
    ...OPEN,
  },
  {
    code: '890',
    name: text('وجوه اداره‌شده', 'Managed funds'),
    group: 'EDARE_SHODE',
    currency: 'IRR',
    minimum: 1_000 * MILLION,
    ...TERM,
  },
];
