import { DAY } from './calendar';
import { BRANCHES, type Branch } from './deposits';
import type { Ledger } from './ledger';
import { text, type Language } from './texts';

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
    endDate: loan.begin + loan.payCount * 30 * DAY,
    payable: isOpen,
    hasDetail: true,
    branch: { code: loan.branch.code, name: loan.branch.name[language] },
  };
}
