import { randomInt } from 'node:crypto';
import { DAY } from './calendar';
import type { Customer } from './customers';
import type { Deposit } from './deposits';
import type { Ledger } from './ledger';
import { OUTSIDE } from './past';
import { Refusal } from './refusal';
import { text, type Text } from './texts';

type CashStatus = 'REGISTERED' | 'SUCCESSFUL' | 'CANCELED' | 'EXPIRED' | 'REVERSED';

/** Cash that waits at the machines for whoever knows the pass code. */
export interface CashRequest {
  readonly referenceId: string;
  readonly traceNumber: string;
  readonly title: Text | string;
  readonly deposit: Deposit;
  readonly amount: number;
  /** Mobile number of whoever fetches the cash; if absent, the customer does. */
  readonly receiver?: string;
  readonly registered: number;
  readonly expires: number;
  readonly password: string;
  status: CashStatus;
}

type Order = Pick<CashRequest, 'title' | 'deposit' | 'amount' | 'receiver'>;

/** Cash without a card. The money leaves the deposit with the request, and comes back if nobody fetches it. */
export class CashDesk {
  private readonly requests = new Map<Customer, CashRequest[]>();
  private lastId = 58_104_200;

  constructor(
    private readonly ledger: Ledger,
    private readonly now: () => number,
  ) {}

  /** The customer's requests for cash without a card, oldest first. */
  list(customer: Customer): readonly CashRequest[] {
    return this.requestsOf(customer);
  }

  register(customer: Customer, order: Order): CashRequest {
    const { deposit, amount } = order;
    if (this.ledger.balance(deposit.number) - deposit.blocked < amount) {
      throw new Refusal('insufficient_funds_error');
    }
    this.move(deposit.number, OUTSIDE.waitingCash, amount);
    const request = this.open(order, this.now(), 'REGISTERED');
    this.requestsOf(customer).push(request);
    return request;
  }

  /** A request whose cash can still be fetched. */
  findUsable(customer: Customer, id: string): CashRequest {
    const request = this.requestsOf(customer).find(({ referenceId }) => referenceId === id);
    if (!request) throw new Refusal('entity_not_found_error');
    if (request.status !== 'REGISTERED') throw new Refusal('invalid_cardless_cash_status_error');
    return request;
  }

  cancel(request: CashRequest): void {
    this.giveBack(request, 'CANCELED');
  }

  /** Somebody types the pass code into a cash machine. */
  withdraw(password: unknown): void {
    const all = [...this.requests.values()].flat();
    const request = all.find((one) => one.password === password && one.status === 'REGISTERED');
    if (!request) throw new TypeError('No cash waits for this pass code.');
    this.move(OUTSIDE.waitingCash, OUTSIDE.cash, request.amount);
    request.status = 'SUCCESSFUL';
  }

  /** Returns the money of expired requests to their deposits. */
  endWhatExpired(): void {
    for (const request of [...this.requests.values()].flat()) {
      if (request.status === 'REGISTERED' && request.expires < this.now()) this.giveBack(request, 'EXPIRED');
    }
  }

  private giveBack(request: CashRequest, status: CashStatus): void {
    this.move(OUTSIDE.waitingCash, request.deposit.number, request.amount);
    request.status = status;
  }

  private move(from: string, to: string, amount: number): void {
    this.ledger.post({
      time: this.now(),
      category: 'expense/cash',
      text: text('برداشت بدون کارت', 'Cardless cash'),
      entries: [
        { account: from, amount: -amount },
        { account: to, amount },
      ],
    });
  }

  private open(order: Order, registered: number, status: CashStatus): CashRequest {
    this.lastId += 1;
    return {
      ...order,
      status,
      registered,
      expires: registered + DAY,
      referenceId: String(this.lastId),
      traceNumber: String(this.lastId * 7).slice(-6),
      password: String(randomInt(10_000_000, 100_000_000)),
    };
  }

  private requestsOf(customer: Customer): CashRequest[] {
    const requests = this.requests.get(customer) ?? this.remember(customer);
    this.requests.set(customer, requests);
    return requests;
  }

  /**
   * Makes up past requests for cash. For each cash withdrawal in the ledger there is one that was fetched, and before
   * it one that failed.
   */
  private remember({ deposits, mobileNumber }: Customer): CashRequest[] {
    const [deposit] = deposits;
    if (!deposit) return [];
    const drawn = this.ledger.lines(deposit.number).filter(({ amount, posting: { time, entries } }) => {
      const isCash = entries.some(({ account }) => account === OUTSIDE.cash);
      return isCash && amount < 0 && time > this.now() - 120 * DAY;
    });
    return drawn.flatMap(({ amount, posting: { time } }, index) => {
      const order = { deposit, amount: -amount, title: text('خرج خانه', 'Household') };
      const failed = (['CANCELED', 'EXPIRED', 'REVERSED'] as const)[index % 3] ?? 'CANCELED';
      return [
        this.open({ ...order, receiver: mobileNumber }, time - 2 * DAY, failed),
        this.open(order, time - DAY / 24, 'SUCCESSFUL'),
      ];
    });
  }
}
