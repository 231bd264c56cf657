import { DAY } from './calendar';
import type { Card } from './cards';
import type { Ledger, Line } from './ledger';
import { OUTSIDE, pickPurchase } from './past';
import type { Name } from './people';
import { Random } from './random';
import { text, type Language } from './texts';

const CYCLE = 30 * DAY;
const RESPITE = 10 * DAY;

/** A line of credit, used by card and billed every thirty days. */
export interface Dossier {
  readonly number: string;
  readonly status: string;
  readonly pan: string;
  /** The credit limit in rials, like all amounts of a dossier. */
  readonly fund: number;
  readonly opened: number;
  readonly payer?: string;
  /** The loan with which the bill of the first 30-day cycle was paid off. */
  readonly loan?: string;
  /** The ledger account. Its negative balance is what the customer owes. */
  readonly account: string;
}

interface Terms extends Omit<Dossier, 'account' | 'opened' | 'pan'> {
  readonly card: Pick<Card, 'pan'>;
  readonly cycles: number;
}

/**
 * Opens a credit dossier (the account of a credit card) with purchases in every 30-day cycle, and payments for all
 * cycles but the last two.
 */
export function openDossier(ledger: Ledger, now: number, { card, cycles, ...terms }: Terms): Dossier {
  const account = `credit: ${terms.number}`;
  ledger.openOutside(account, 'IRR');
  const random = new Random(account);
  const opened = now - cycles * CYCLE + 5 * DAY;
  for (let cycle = 0; cycle < cycles; cycle++) {
    const start = opened + cycle * CYCLE;
    let spent = 0;
    const buys = cycle === 0 ? 12 : 5;
    for (let index = 0; index < buys; index++) {
      const time = start + ((index + 0.4) * CYCLE) / buys;
      if (time > now) break;
      const { price, ...purchase } = pickPurchase(random);
      spent += price;
      ledger.post({
        ...purchase,
        time,
        entries: [
          { account, amount: -price },
          { account: OUTSIDE.shops, amount: price },
        ],
      });
    }
    if (cycle >= cycles - 2) continue;
    ledger.post({
      time: start + CYCLE + DAY,
      category: 'financial',
      text: text('پرداخت صورتحساب', 'Bill paid'),
      entries: [
        { account: terms.loan && cycle === 0 ? OUTSIDE.loans : OUTSIDE.cash, amount: -spent },
        { account, amount: spent },
      ],
    });
  }
  return { ...terms, pan: card.pan, opened, account };
}

export const debtOf = ({ account }: Dossier, ledger: Ledger): number => -ledger.balance(account);

export function describeDossier(dossier: Dossier, ledger: Ledger, owner: Name, language: Language) {
  const { number, status, pan, fund, opened, payer } = dossier;
  return {
    dossierNumber: number,
    status,
    defaultCard: { pan },
    totalFund: fund,
    availableFund: fund - debtOf(dossier, ledger),
    currency: 'IRR',
    openDate: opened,
    expireDate: opened + 3 * 365 * DAY,
    automaticPaymentDepositNumber: payer,
    cycleLength: 'MONTHLY',
    customer: { firstName: owner.firstName[language], lastName: owner.lastName[language] },
  };
}

const total = (lines: readonly Line[]): number => lines.reduce((sum, { amount }) => sum + amount, 0);

/**
 * The bills of a credit dossier, one for each 30-day cycle, the latest first. Payments settle the earliest bills first.
 */
export function describeBills(dossier: Dossier, ledger: Ledger, now: number) {
  const { number, opened, loan } = dossier;
  const lines = ledger.lines(dossier.account);
  let paid = total(lines.filter(({ amount }) => amount > 0));
  let before = 0;
  const count = Math.ceil((now - opened) / CYCLE);
  return Array.from({ length: count }, (_, index) => {
    const start = opened + index * CYCLE;
    const amount = -total(purchasesOf(dossier, ledger, index));
    const settled = Math.min(paid, amount);
    paid -= settled;
    const isOpen = start + CYCLE > now;
    const byLoan = loan !== undefined && index === 0;
    const clearing = settled === amount ? 'FULL_SETTLED' : settled > 0 ? 'PARTIAL_SETTLED' : 'NO_SETTLED';
    const preDebitAmount = before;
    before += amount - settled;
    return {
      billId: `${number}-${index}`,
      startCycleDate: start,
      endCycleDate: start + CYCLE - DAY,
      respiteDate: start + CYCLE + RESPITE,
      amount,
      currency: 'IRR',
      preDebitAmount,
      feePaidAmount: 0,
      payedAmount: settled,
      withdrawableAmount: amount - settled + preDebitAmount,
      cycleStatus: isOpen ? 'OPEN' : 'CLOSE',
      clearingStatus: byLoan ? 'SETTLED_BY_LOAN' : clearing,
      loanNumber: byLoan ? loan : undefined,
      fees: isOpen
        ? []
        : [
            { type: 'BILLING', amount: 25_000 },
            { type: 'INSURANCE', amount: 40_000 },
          ],
    };
  }).reverse();
}

export function purchasesOf({ account, opened }: Dossier, ledger: Ledger, cycle: number): readonly Line[] {
  const start = opened + cycle * CYCLE;
  return ledger
    .lines(account)
    .filter(({ amount, posting }) => amount < 0 && posting.time >= start && posting.time < start + CYCLE);
}
