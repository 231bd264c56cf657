import { DAY } from './calendar';
import { BRANCHES, type Branch } from './deposits';
import type { Ledger } from './ledger';
import { ibanOf } from './numbers';
import { type Name, strangerBehind } from './people';
import { Refusal } from './refusal';
import { text, type Language } from './texts';

const MONTH = 30.4375 * DAY;

export interface Loan {
  readonly number: string;
  readonly type: string;
  /** In rials, as all loans are. */
  readonly amount: number;
  readonly payCount: number;
  readonly begin: number;
  readonly branch: Branch;
  /** The loan's account in the ledger. Its negative balance is what the customer still owes. */
  readonly account: string;
  /** Penalties for late instalments, by the index of the instalment. */
  readonly penalties?: Readonly<Record<number, number>>;
  /** The deposit from which the bank takes the instalments automatically. */
  payer?: string;
}

const dueDate = ({ begin }: Pick<Loan, 'begin'>, index: number): number => begin + (index + 1) * MONTH;

export function lend(ledger: Ledger, terms: Omit<Loan, 'account' | 'branch'>): Loan {
  const account = `loan: ${terms.number}`;
  ledger.openOutside(account, 'IRR');
  ledger.post({
    time: terms.begin,
    category: 'financial/loan',
    text: text('پرداخت تسهیلات', 'Loan granted'),
    entries: [
      { account, amount: -terms.amount },
      { account: 'bank: loans', amount: terms.amount },
    ],
  });
  for (const [index, penalty] of Object.entries(terms.penalties ?? {})) {
    ledger.post({
      time: dueDate(terms, Number(index)) + DAY,
      category: 'financial/loan',
      text: text('جریمه دیرکرد', 'Late payment penalty'),
      entries: [
        { account, amount: -penalty },
        { account: 'bank: loans', amount: penalty },
      ],
    });
  }
  const branch = BRANCHES.find(({ code }) => terms.number.startsWith(code)) ?? BRANCHES[0];
  return { ...terms, account, branch };
}

/** Loans of people who aren't customers, but stand among the customers' contacts. */
export const lendToStrangers = (ledger: Ledger, now: number): readonly Loan[] => [
  lend(ledger, {
    number: '204.615.3300871.1',
    type: 'MOSHAREKATE_MADANI',
    amount: 2_400_000_000,
    payCount: 60,
    begin: now - 200 * DAY,
  }),
  lend(ledger, {
    number: '131.620.9026115.2',
    type: 'FOROOSHE_AGHSATY',
    amount: 900_000_000,
    payCount: 36,
    begin: now - 90 * DAY,
  }),
];

export const loanIban = ({ number }: Loan): string => ibanOf(number.replaceAll('.', '-'));

interface Borrowers {
  readonly customers: readonly (Name & { readonly loans: () => readonly Loan[] })[];
  readonly strangersLoans: readonly Loan[];
}

/** Finds any loan at this bank, by its number or IBAN. */
export function findLoan(
  { customers, strangersLoans }: Borrowers,
  wanted: string,
): { readonly loan: Loan; readonly owner: Name } {
  const isMeant = (loan: Loan) => loan.number === wanted || loanIban(loan) === wanted;
  const loan = strangersLoans.find(isMeant);
  if (loan) return { loan, owner: strangerBehind(loan.number) };
  for (const owner of customers) {
    const own = owner.loans().find(isMeant);
    if (own) return { loan: own, owner };
  }
  throw new Refusal('invalid_loan_number_error');
}

export function describeLoan(loan: Loan, ledger: Ledger, language: Language) {
  const isOpen = ledger.balance(loan.account) < 0;
  return {
    loanNumber: loan.number,
    type: loan.type,
    status: isOpen ? 'ACTIVE' : 'FREE',
    amount: loan.amount,
    currency: 'IRR',
    payCount: loan.payCount,
    beginDate: loan.begin,
    endDate: loan.begin + loan.payCount * MONTH,
    payable: isOpen,
    hasDetail: true,
    branch: { code: loan.branch.code, name: loan.branch.name[language] },
  };
}

const addUp = (numbers: readonly number[]): number => numbers.reduce((sum, number) => sum + number, 0);

/** The instalments of a loan. Payments settle the earliest first, and each instalment before its penalty. */
export function describeInstalments(loan: Loan, ledger: Ledger, now: number) {
  const { penalties = {} } = loan;
  let left = loan.amount + addUp(Object.values(penalties)) + ledger.balance(loan.account);
  const share = Math.ceil(loan.amount / loan.payCount);
  const rows = Array.from({ length: loan.payCount }, (_, index) => {
    const before = Math.min(index * share, loan.amount);
    const amount = Math.min(share, loan.amount - before);
    const paid = Math.min(amount, left);
    const charged = penalties[index] ?? 0;
    const paidPenalty = Math.min(charged, left - paid);
    left -= paid + paidPenalty;
    const payDate = dueDate(loan, index);
    const isPaid = paid === amount && paidPenalty === charged;
    const delayDayCount = isPaid ? 0 : Math.floor((now - payDate) / DAY);
    const open = delayDayCount > 0 ? 'NOT_PAID_AFTER_MATURITY' : 'NOT_PAID_BEFORE_MATURITY';
    return {
      payDate: new Date(payDate).toISOString(),
      paid,
      unpaid: amount - paid,
      penalty: charged - paidPenalty,
      delayDayCount,
      status: isPaid ? 'PAID' : open,
    };
  });
  const sum = (field: 'paid' | 'unpaid', ...statuses: string[]) => {
    const chosen = rows.filter(({ status }) => statuses.includes(status));
    return { count: chosen.length, totalAmount: addUp(chosen.map((row) => row[field])) };
  };
  return {
    rows,
    totalRecordCount: rows.length,
    currency: 'IRR',
    automaticPaymentDepositNumber: loan.payer,
    paid: sum('paid', 'PAID'),
    unpaid: sum('unpaid', 'NOT_PAID_BEFORE_MATURITY', 'NOT_PAID_AFTER_MATURITY'),
    maturedUnpaid: sum('unpaid', 'NOT_PAID_AFTER_MATURITY'),
    discount: 0,
    penalty: addUp(rows.map(({ penalty }) => penalty)),
    payAmountForFreeCreditFile: -ledger.balance(loan.account),
  };
}
