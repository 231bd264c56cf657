import { DAY, dayOfMonth, startOfDay } from './calendar';
import type { Ledger } from './ledger';
import type { Random } from './random';
import { text, type Text } from './texts';

/** Accounts that belong to no customer, where money comes from or goes to. */
export const OUTSIDE = {
  cash: 'bank: cash',
  /** Money for customers who will fetch cash without a card. */
  waitingCash: 'bank: cash that waits',
  /** Money paid for first deposits that the bank hasn't opened yet. */
  firstDeposits: 'bank: first deposits',
  /** Money on gift cards. */
  giftCards: 'bank: gift cards',
  interest: 'bank: interest',
  loans: 'bank: loans',
  commissions: 'bank: commissions',
  shops: 'outside: shops',
  /** Companies whose bills and services customers pay through the bank. */
  companies: 'outside: companies',
  people: 'outside: other banks',
  foreign: 'outside: foreign currency',
} as const;

interface Shop {
  readonly text: Text;
  readonly category: string;
  /** Lowest and highest price of a purchase, in units of 10,000 rials. */
  readonly price: readonly [number, number];
}

const shop = (fa: string, en: string, category: string, least: number, most: number): Shop => ({
  text: text(fa, en),
  category,
  price: [least, most],
});

// Purchases pick a shop at random, so shops that people visit often are listed several times.
const SHOPS: readonly [Shop, ...Shop[]] = [
  shop('نانوایی سنگک باغ‌فیض', 'Sangak bakery', 'nutrition/bakery', 8, 40),
  shop('هایپر سپیدار', 'Sepidar supermarket', 'nutrition/supermarket', 90, 900),
  shop('هایپر سپیدار', 'Sepidar supermarket', 'nutrition/supermarket', 90, 900),
  shop('میوه و تره‌بار نسترن', 'Nastaran greengrocer', 'nutrition/greengrocer', 60, 450),
  shop('قنادی گل‌محمدی', 'Gol-Mohammadi pastry shop', 'nutrition/pastry', 80, 350),
  shop('رستوران نارنجستان', 'Narenjestan restaurant', 'nutrition/restaurant', 250, 1400),
  shop('تاکسی اینترنتی راهوار', 'Rahvar taxi', 'transportation/taxi', 30, 220),
  shop('تاکسی اینترنتی راهوار', 'Rahvar taxi', 'transportation/taxi', 30, 220),
  shop('جایگاه سوخت چمران', 'Chamran petrol station', 'transportation/petrol', 30, 150),
  shop('داروخانه دکتر امینی', 'Dr Amini pharmacy', 'medical/pharmacy', 40, 900),
  shop('کتاب‌فروشی ورق', 'Varagh bookshop', 'training/books', 80, 600),
  shop('پوشاک ترمه', 'Termeh clothing', 'cloth', 400, 3500),
  shop('باشگاه ورزشی البرز', 'Alborz gym', 'sports/gym', 500, 1200),
  shop('لوازم خانه آسا', 'Asa household goods', 'domestic/goods', 150, 2500),
];

const TEN_THOUSAND = 10_000;
const MILLION = 1_000_000;
const HOUR = 3_600_000;

/** Something that somebody buys, with its price in rials. */
export function pickPurchase(random: Random) {
  const { text: words, category, price } = random.pick(SHOPS);
  return { text: words, category, price: random.between(...price) * TEN_THOUSAND };
}

/** The monthly instalment of a household's loan, in rials. */
export const INSTALMENT = 42_350_000;

export interface Household {
  readonly daily: string;
  readonly savings?: string;
  readonly dollars?: string;
  /** The ledger account of the loan that the household pays back. */
  readonly loan: string;
  readonly days: number;
  /** The monthly salary in the latest year, in rials. */
  readonly salary: number;
}

/**
 * Posts the transactions of a household up to last midnight. Salary and rent follow the Persian month, shopping is
 * daily, and what is left over goes into the savings.
 */
export function liveHousehold(ledger: Ledger, random: Random, now: number, home: Household): void {
  const { daily, savings, dollars, salary } = home;
  const today = startOfDay(now);
  const first = today - home.days * DAY;
  const move = (time: number, from: string, to: string, amount: number, category: string, words: Text) =>
    ledger.post({
      time,
      category,
      text: words,
      paidFor: category === 'governmental' ? { billType: 'ELECTRICITY' } : undefined,
      entries: [
        { account: from, amount: -amount },
        { account: to, amount },
      ],
    });
  /** The household skips a payment that would leave too little on its deposit. */
  const pay = (time: number, to: string, amount: number, category: string, words: Text) => {
    if (ledger.balance(daily) - amount > 20 * MILLION) move(time, daily, to, amount, category, words);
  };

  const opening = text('افتتاح سپرده', 'Opening of the deposit');
  move(first, OUTSIDE.cash, daily, Math.round(salary / MILLION) * MILLION, 'income', opening);
  if (savings) move(first + HOUR, OUTSIDE.cash, savings, 600 * MILLION, 'income', opening);
  if (dollars) move(first + HOUR, OUTSIDE.foreign, dollars, 3_250_00, 'income', opening);

  for (let day = first + DAY; day < today; day += DAY) {
    const date = dayOfMonth(day);
    const wage = day < today - 365 * DAY ? Math.round((salary * 0.78) / MILLION) * MILLION : salary;
    if (date === 1) {
      move(
        day + 6 * HOUR,
        OUTSIDE.people,
        daily,
        wage,
        'income/salary',
        text('حقوق ماهانه', 'Monthly salary'),
      );
      if (savings) {
        const surplus = Math.floor((ledger.balance(daily) - 1.5 * wage) / (10 * MILLION)) * 10 * MILLION;
        if (surplus > 0) {
          move(
            day + 7 * HOUR,
            daily,
            savings,
            surplus,
            'financial/transfer',
            text('انتقال به پس‌انداز', 'To savings'),
          );
        }
        const interest = Math.round((ledger.balance(savings) * 0.2) / 12);
        move(
          day + 8 * HOUR,
          OUTSIDE.interest,
          savings,
          interest,
          'income/interest',
          text('سود سپرده', 'Interest'),
        );
      }
    }
    for (let visit = random.between(0, 3); visit > 0; visit--) {
      const { text: words, category, price } = random.pick(SHOPS);
      const time = day + (21 - visit * 4) * HOUR + random.between(0, HOUR);
      pay(time, OUTSIDE.shops, random.between(...price) * TEN_THOUSAND, category, words);
    }
    const evening = day + 21.5 * HOUR;
    if (date === 3) pay(evening, OUTSIDE.people, wage * 0.3, 'domestic/rent', text('اجاره خانه', 'Rent'));
    if (date === 10) pay(evening, home.loan, INSTALMENT, 'financial/loan', text('قسط تسهیلات', 'Instalment'));
    if (date === 15) {
      const amount = random.between(150, 900) * TEN_THOUSAND;
      pay(evening, OUTSIDE.shops, amount, 'governmental', text('قبض آب و برق', 'Water and electricity'));
    }
    if (date === 20) pay(evening, OUTSIDE.cash, 20 * MILLION, 'expense/cash', text('برداشت نقدی', 'Cash'));
    if (dollars && date === 25 && random.next() < 0.4) {
      const amount = random.between(40, 400) * 100;
      move(evening, OUTSIDE.foreign, dollars, amount, 'income', text('حواله ارزی', 'Foreign transfer'));
    }
  }
}

/** Posts the transactions of a busy shop: exactly this many lines on one deposit in two years. */
export function liveShop(ledger: Ledger, random: Random, now: number, deposit: string, lines: number): void {
  const last = startOfDay(now);
  const step = Math.floor((730 * DAY) / lines);
  for (let left = lines; left > 0; left--) {
    const balance = ledger.balance(deposit);
    const isPaying = balance > 3_000 * MILLION;
    const amount = isPaying
      ? -Math.floor(balance / (100 * MILLION)) * 90 * MILLION
      : random.between(20, 2500) * TEN_THOUSAND;
    ledger.post({
      time: last - left * step,
      category: isPaying ? 'expense' : 'income',
      text: isPaying
        ? text('پرداخت به تأمین‌کننده', 'Payment to supplier')
        : text('فروش کارتخوان', 'Card sale'),
      entries: [
        { account: isPaying ? OUTSIDE.people : OUTSIDE.shops, amount: -amount },
        { account: deposit, amount },
      ],
    });
  }
}

/**
 * Posts the purchases of somebody who pays by card: three in two days, forty-five in thirty. Some don't reach the shop,
 * and the money is returned at once.
 */
export function liveByCard(ledger: Ledger, random: Random, now: number, deposit: string, days: number): void {
  const today = startOfDay(now);
  let purchases = 0;
  for (let day = days; day > 0; day--) {
    for (let visit = day % 2; visit < 2; visit++) {
      const { text: words, category, price } = pickPurchase(random);
      purchases += 1;
      const returned = purchases % 11 === 0 ? [OUTSIDE.shops, deposit] : [];
      ledger.post({
        time: today - day * DAY + (11 + visit * 7) * HOUR + random.between(0, HOUR),
        category,
        text: words,
        entries: [deposit, OUTSIDE.shops, ...returned].map((account, index) => ({
          account,
          amount: index % 2 ? price : -price,
        })),
      });
    }
  }
}
