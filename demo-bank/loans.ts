import { DAY } from './calendar';
import { BRANCHES, type Branch } from './deposits';
import type { Ledger } from './ledger';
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
  /** Its account in the ledger, below nothing by what the customer still owes. */
  readonly account: string;
}

export function lend(ledger: Ledger, terms: Omit<Loan, 'account' | 'branch'>): Loan {
  const account = `loan: ${terms.number}`;
  ledger.openOutside(account, 'IRR');
  ledger.post({
    time: terms.begin,
    category: 'financial',
    text: text('پرداخت تسهیلات', 'Loan granted'),
    entries: [
      { account, amount: -terms.amount },
      { account: 'bank: loans', amount: terms.amount },
    ],
  });
  const branch = BRANCHES.find(({ code }) => terms.number.startsWith(code)) ?? BRANCHES[0];
  return { ...terms, account, branch };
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

/** The instalments of a loan; what was paid back has settled the earliest. */
export function describeInstalments(loan: Loan, ledger: Ledger, now: number) {
  const repaid = loan.amount + ledger.balance(loan.account);
  const share = Math.ceil(loan.amount / loan.payCount);
  const rows = Array.from({ length: loan.payCount }, (_, index) => {
    const before = Math.min(index * share, loan.amount);
    const amount = Math.min(share, loan.amount - before);
    const paid = Math.min(amount, Math.max(0, repaid - before));
    const payDate = loan.begin + (index + 1) * MONTH;
    const delayDayCount = paid === amount ? 0 : Math.floor((now - payDate) / DAY);
    const open = delayDayCount > 0 ? 'NOT_PAID_AFTER_MATURITY' : 'NOT_PAID_BEFORE_MATURITY';
    return {
      payDate: new Date(payDate).toISOString(),
      paid,
      unpaid: amount - paid,
      penalty: 0,
      delayDayCount,
      status: paid === amount ? 'PAID' : open,
    };
  });
  const sum = (field: 'paid' | 'unpaid', ...statuses: string[]) => {
    const chosen = rows.filter(({ status }) => statuses.includes(status));
    return { count: chosen.length, totalAmount: chosen.reduce((total, row) => total + row[field], 0) };
  };
  return {
    rows,
    totalRecordCount: rows.length,
    currency: 'IRR',
    paid: sum('paid', 'PAID'),
    unpaid: sum('unpaid', 'NOT_PAID_BEFORE_MATURITY', 'NOT_PAID_AFTER_MATURITY'),
    maturedUnpaid: sum('unpaid', 'NOT_PAID_AFTER_MATURITY'),
    discount: 0,
    penalty: 0,
    payAmountForFreeCreditFile: loan.amount - repaid,
  };
}
