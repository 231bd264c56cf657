import { describeLoan } from '../loans';
import { operation } from '../operation';

export const loanOperations = [
  operation({
    method: 'POST',
    path: 'loan/list',
    access: 'customer',
    fields: {
      statuses: 'list?',
      type: 'text?',
      branchCode: 'text?',
      currency: 'text?',
      title: 'text?',
      loanNumber: 'text?',
      payable: 'flag?',
      offset: 'number?',
      length: 'number?',
    },
    answer({ world, customer, input, language }) {
      const { statuses = [], offset = 0, length = 10 } = input;
      const passes = (wanted: unknown, value: unknown) => wanted === undefined || wanted === value;
      const found = customer
        .loans()
        .map((loan) => describeLoan(loan, world.ledger, language))
        .filter(
          (loan) =>
            (statuses.length === 0 || statuses.includes(loan.status)) &&
            passes(input.type, loan.type) &&
            passes(input.branchCode, loan.branch.code) &&
            passes(input.currency, loan.currency) &&
            passes(input.loanNumber, loan.loanNumber) &&
            passes(input.payable, loan.payable),
        );
      return { totalRecordCount: found.length, contracts: found.slice(offset, offset + length) };
    },
  }),
];
