import type { LoanDetails } from '#/models/LoanDetails';
import type { LoanRecord } from '#/models/LoanRecord';
import { binds, get, pays, post } from './request';

/** What the receipt of a payment for a loan is made of. */
interface LoanPaymentAnswer {
  readonly amount: number | string;
  readonly currency?: string;
  readonly referenceNumber?: string;
  readonly date?: number;
}

export const loanServices = {
  loanList: post<{ totalRecordCount?: number; contracts?: readonly LoanRecord[] }>('loan/list').fields(
    'statuses?',
    'type?',
    'branchCode?',
    'currency?',
    'title?',
    'loanNumber?',
    'payable?',
    'offset?',
    'length?',
  ),
  loanDetails: post<LoanDetails>('loan/details').fields(
    'loanNumber',
    'CBLoanNumber?',
    'payStatus?',
    'offset?',
    'length?',
  ),
  getLoanFavorite: get<{ loanNumber?: string }>('loan/favorite').empty(),
  saveLoanFavorite: post('loan/favorite/save').fields('loanNumber'),
  getLoanOwnerInfo: post<{ customerName?: string; loansInfo?: { loanIban?: string }[] }>(
    'loan/ownerInfo',
  ).fields('loanNumber', 'cif?', 'loanIban?'),
  loanConstraints: post('loan/constraints').fields('loanNumber', 'amount'),
  loanDepositPreview: post<{ constraints?: string[]; otpChallengeValues?: { first?: string | number } }>(
    'loan/deposit/preview',
  ).fields('amount', 'loanNumber'),
  loanDepositPay: pays('loan/deposit/pay')
    .answers<LoanPaymentAnswer>()
    .fields('amount', 'loanNumber', 'depositNumber', 'constraints?'),
  loanCardPreview: post<{
    twoPhaseReferenceCode?: string;
    payIdStatus?: 'REQUIRED' | 'OPTIONAL';
    bankName?: string;
  }>('loan/card/preview').fields('amount', 'loanNumber'),
  loanCardPay: pays('loan/card/pay')
    .answers<LoanPaymentAnswer & { source: { pan: string }; destination: { loanNumber: string } }>()
    .fields(
      'pan',
      'pin',
      'cvv2?',
      'expirationDate?',
      'amount',
      'loanNumber',
      'twoPhaseReferenceCode?',
      'payId?',
    ),
  /** Ends the automatic payment if `depositNumber` is missing. */
  changeLoanAutoPaymentDeposit: binds('loan/changeAutoPaymentDeposit').fields('loanNumber', 'depositNumber?'),
};
