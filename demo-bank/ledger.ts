import { Refusal } from './refusal';
import type { Text } from './texts';

export type Currency = 'IRR' | 'USD';

/** Digits after the point. The ledger counts in the smallest unit, so every amount is a whole number. */
const FRACTION_DIGITS: Readonly<Record<Currency, number>> = { IRR: 0, USD: 2 };

export const toMajor = (amount: number, currency: Currency): number =>
  amount / 10 ** FRACTION_DIGITS[currency];
export const toMinor = (amount: number, currency: Currency): number =>
  Math.round(amount * 10 ** FRACTION_DIGITS[currency]);

/** One booking. Amounts into an account are positive, amounts out of it negative; their sum is zero. */
export interface Posting {
  readonly time: number;
  /** What the money was for, by the names in `spending.ts`. */
  readonly category: string;
  readonly text: Text;
  /** The text that the payee sees. Lists cut long texts, so it names the payer instead of the payee himself. */
  readonly textOfPayee?: Text;
  /** The payment ID, by which the receiver knows what the payment is for. */
  readonly payId?: string;
  /** The card that paid, and the account on the other side where the bank knows it. */
  readonly card?: { readonly pan: string; readonly opponent?: string };
  /** The kind of the bill that was paid, or the service of another organisation. */
  readonly paidFor?: {
    readonly billType?: string;
    readonly service?: { readonly id: string; readonly name: Text };
  };
  readonly entries: readonly { readonly account: string; readonly amount: number }[];
}

export interface Line {
  readonly posting: Posting;
  /** The text that the owner of this account sees. */
  readonly text: Text;
  readonly amount: number;
  /** The balance right after this line. */
  readonly balance: number;
}

interface Account {
  readonly currency: Currency;
  /** The lowest balance allowed. It is zero for customers; accounts of the outside world may owe any amount. */
  readonly least: number;
  readonly lines: Line[];
  balance: number;
  /** Writes the account's history into the ledger when the account is first read. */
  past?: () => void;
}

export class Ledger {
  private readonly accounts = new Map<string, Account>();

  /** `onPosted` is called after each posting. */
  constructor(private readonly onPosted: (posting: Posting) => void = () => undefined) {}

  /** An account of the bank's own, or of the world outside: shops, employers, other banks. */
  openOutside(name: string, currency: Currency): void {
    this.accounts.set(name, { currency, least: -Infinity, lines: [], balance: 0 });
  }

  /** `past` posts the account's history. Accounts with a common history share one function, which runs once. */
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

  /** Books all entries, or none of them if an account would fall below its lowest balance. */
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

  /** The balances of all accounts, after the history of each has been written. */
  balances(): { account: string; currency: Currency; balance: number }[] {
    const names = [...this.accounts.keys()];
    names.forEach((name) => this.find(name));
    return names.map((account) => {
      const { currency, balance } = this.find(account);
      return { account, currency, balance };
    });
  }

  /** How much each account has gained or lost since this time. Histories that aren't written yet are left out. */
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
