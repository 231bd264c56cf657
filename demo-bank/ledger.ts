import { Refusal } from './refusal';
import type { Text } from './texts';

export type Currency = 'IRR' | 'USD';

/** Digits after the point. The ledger counts in the smallest unit, so every amount is a whole number. */
const FRACTION_DIGITS: Readonly<Record<Currency, number>> = { IRR: 0, USD: 2 };

export const toMajor = (amount: number, currency: Currency): number =>
  amount / 10 ** FRACTION_DIGITS[currency];
export const toMinor = (amount: number, currency: Currency): number =>
  Math.round(amount * 10 ** FRACTION_DIGITS[currency]);

/** Amounts into an account are positive, amounts out of it negative; together they are nothing. */
export interface Posting {
  readonly time: number;
  /** What the money was for, by the names in `spending.ts`. */
  readonly category: string;
  readonly text: Text;
  /** The same in the words of whoever gets the money: lists cut long texts, and his own name tells him nothing. */
  readonly textOfPayee?: Text;
  /** By which the receiver knows what was paid. */
  readonly payId?: string;
  /** The card that paid, and the account on the other side where the bank knows it. */
  readonly card?: { readonly pan: string; readonly opponent?: string };
  /** A bill, by its kind, or a service of another organisation. */
  readonly paidFor?: {
    readonly billType?: string;
    readonly service?: { readonly id: string; readonly name: Text };
  };
  readonly entries: readonly { readonly account: string; readonly amount: number }[];
}

export interface Line {
  readonly posting: Posting;
  /** In the words of the account's owner. */
  readonly text: Text;
  readonly amount: number;
  /** Balance right after it. */
  readonly balance: number;
}

interface Account {
  readonly currency: Currency;
  /** Least balance: nothing for a customer; the outside world may owe any amount. */
  readonly least: number;
  readonly lines: Line[];
  balance: number;
  /** Writes the past into the books when somebody first looks at them. */
  past?: () => void;
}

export class Ledger {
  private readonly accounts = new Map<string, Account>();

  /** Hears of each posting once it stands in the books. */
  constructor(private readonly onPosted: (posting: Posting) => void = () => undefined) {}

  /** An account of the bank's own, or of the world outside: shops, employers, other banks. */
  openOutside(name: string, currency: Currency): void {
    this.accounts.set(name, { currency, least: -Infinity, lines: [], balance: 0 });
  }

  /** `past` posts the history; accounts that share it share one function, which runs once. */
  openDeposit(number: string, currency: Currency, past?: () => void): void {
    if (this.accounts.has(number)) throw new Error(`The account ${number} exists already.`);
    this.accounts.set(number, { currency, least: 0, lines: [], balance: 0, past });
  }

  has(number: string): boolean {
    return this.accounts.has(number);
  }

  balance(number: string): number {
    return this.find(number).balance;
  }

  currency(number: string): Currency {
    return this.find(number).currency;
  }

  /** The lines of an account, oldest first. */
  lines(number: string): readonly Line[] {
    return this.find(number).lines;
  }

  /** All or nothing: refused as a whole when an account would fall below its least balance. */
  post(posting: Posting): void {
    const touched = posting.entries.map(({ account, amount }) => ({ account: this.find(account), amount }));
    const sums = new Map<Currency, number>();
    for (const { account, amount } of touched) {
      if (!Number.isSafeInteger(amount)) throw new Error(`${amount} is no amount of ${account.currency}.`);
      sums.set(account.currency, (sums.get(account.currency) ?? 0) + amount);
    }
    for (const [currency, sum] of sums) {
      if (sum !== 0) throw new Error(`"${posting.text.en}" is out of balance by ${sum} ${currency}.`);
    }
    const after = new Map<Account, number>();
    for (const { account, amount } of touched) {
      after.set(account, (after.get(account) ?? account.balance) + amount);
    }
    for (const [account, balance] of after) {
      if (balance < account.least) throw new Refusal('insufficient_funds_error');
    }
    for (const { account, amount } of touched) {
      account.balance += amount;
      const text = (amount > 0 && posting.textOfPayee) || posting.text;
      account.lines.push({ posting, text, amount, balance: account.balance });
    }
    this.onPosted(posting);
  }

  /** Every account by name, with the past of all of them in the books. */
  balances(): { account: string; currency: Currency; balance: number }[] {
    const names = [...this.accounts.keys()];
    names.forEach((name) => this.find(name));
    return names.map((account) => {
      const { currency, balance } = this.find(account);
      return { account, currency, balance };
    });
  }

  /** What accounts have won and lost since then; a past that nobody has looked at yet can wait. */
  movesSince(time: number): Record<string, number> {
    const moves = [...this.accounts].map(([name, { lines }]) => {
      const newest = lines.filter(({ posting }) => posting.time >= time);
      return [name, newest.reduce((sum, { amount }) => sum + amount, 0)] as const;
    });
    return Object.fromEntries(moves.filter(([, move]) => move !== 0));
  }

  /** Throws unless the books prove that money was neither created nor lost. */
  check(): void {
    const sums = new Map<Currency, number>();
    for (const [name, account] of this.accounts) {
      sums.set(account.currency, (sums.get(account.currency) ?? 0) + account.balance);
      let balance = 0;
      for (const line of account.lines) {
        balance += line.amount;
        if (line.balance !== balance) throw new Error(`A line of ${name} shows a wrong balance.`);
        if (balance < account.least) throw new Error(`${name} was overdrawn.`);
      }
      if (balance !== account.balance) {
        throw new Error(`${name} holds ${account.balance}, its lines give ${balance}.`);
      }
    }
    for (const [currency, sum] of sums) {
      if (sum !== 0) throw new Error(`${sum} ${currency} came out of nothing.`);
    }
  }

  private find(number: string): Account {
    const account = this.accounts.get(number);
    if (!account) throw new Error(`There is no account ${number}.`);
    const { past } = account;
    if (past) {
      account.past = undefined;
      past();
    }
    return account;
  }
}
