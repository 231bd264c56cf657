import { Services } from '#/network/Services';

/** Payments of loan instalments. */
export const LoanUtils = {
  loanCardPreview: Services.loanCardPreview,
  loanDepositPreview: Services.loanDepositPreview,
  loadCardPay: Services.loanCardPay,
  loadDepositPay: Services.loanDepositPay,
} as const;
