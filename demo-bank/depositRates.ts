import { DEPOSIT_PRODUCTS } from './depositProducts';
import { text, type Text } from './texts';

interface DepositRate {
  readonly type: string;
  readonly name: Text;
  readonly rate: number;
  readonly currency: string;
}

const MONTHS = text('ماهه', 'months');
const YEARS = text('ساله', 'years');

/** One kind of deposit for each term from `least` to `most`. Longer terms pay more interest. */
const series = (
  { fa, en }: Text,
  unit: Text,
  [least, most]: readonly [number, number],
  [first, step]: readonly [number, number],
  currency = 'IRR',
): Omit<DepositRate, 'type'>[] =>
  Array.from({ length: most - least + 1 }, (_, at) => ({
    name: text(`${fa} ${least + at} ${unit.fa}`, `${en}, ${least + at} ${unit.en}`),
    rate: first + at * step,
    currency,
  }));

const FOREIGN = text('سپرده ارزی', 'Foreign currency deposit');

/** Kinds of deposits that can be opened at branches only. */
const OTHERS = [
  ...series(text('سپرده کوتاه‌مدت', 'Short-term deposit'), MONTHS, [4, 11], [12.5, 0.5]),
  ...series(text('سپرده بلندمدت', 'Long-term deposit'), YEARS, [3, 5], [21.75, 0.25]),
  ...series(text('سپرده آینده فرزندان', "Children's future deposit"), YEARS, [5, 17], [22.5, 0.25]),
  ...['USD', 'EUR', 'AED'].flatMap((currency) => series(FOREIGN, MONTHS, [1, 11], [1, 0.125], currency)),
];

/** Interest by kind of deposit, in percent a year. */
export const DEPOSIT_RATES: readonly DepositRate[] = [
  ...DEPOSIT_PRODUCTS.map(({ code, name, rate = 0, currency }) => ({ type: code, name, rate, currency })),
  ...OTHERS.map((kind, at) => ({ type: String(501 + at), ...kind })),
];
