import { text, type Text } from './texts';

interface DepositRate {
  readonly type: string;
  readonly name: Text;
  readonly rate: number;
  readonly currency: string;
}

const rate = (type: string, name: Text, percent: number, currency = 'IRR'): DepositRate => ({
  type,
  name,
  rate: percent,
  currency,
});

const short = text('سپرده کوتاه‌مدت', 'Short-term deposit');
const long = text('سپرده بلندمدت', 'Long-term deposit');
const young = text('سپرده آینده فرزندان', "Children's future deposit");
const MONTHS = [3, 4, 5, 6, 7, 8, 9, 10, 11] as const;
const YEARS = [1, 2, 3, 4, 5] as const;
const FOREIGN = ['USD', 'EUR', 'AED'] as const;

const lasting = ({ fa, en }: Text, count: number, unit: Text): Text =>
  text(`${fa} ${count} ${unit.fa}`, `${en}, ${count} ${unit.en}`);

/** Interest by kind of deposit, in percent a year. */
export const DEPOSIT_RATES: readonly DepositRate[] = [
  rate('800', text('سپرده قرض‌الحسنه پس‌انداز', 'Savings deposit'), 0),
  rate('810', short, 5),
  ...MONTHS.map((months, at) =>
    rate(String(811 + at), lasting(short, months, text('ماهه', 'months')), 8 + at),
  ),
  ...YEARS.map((years, at) => rate(String(820 + at), lasting(long, years, text('ساله', 'years')), 18.5 + at)),
  ...Array.from({ length: 13 }, (_, at) =>
    rate(String(830 + at), lasting(young, at + 5, text('ساله', 'years')), 10 + at / 2),
  ),
  ...FOREIGN.flatMap((currency, at) =>
    Array.from({ length: 12 }, (_, month) =>
      rate(
        String(850 + 12 * at + month),
        lasting(text('سپرده ارزی', 'Foreign currency deposit'), month + 1, text('ماهه', 'months')),
        1 + month / 4,
        currency,
      ),
    ),
  ),
];
