import { currencyCodeOf } from '#/utils/text/amounts';

/** Groups of deposits. The bank sends their names, never these numbers. */
export enum DepositGroupType {
  JARI_ACCOUNT = 0,
  SPECIAL_LONG_ACCOUNT = 2,
  OTHERS = 3,
  EDARE_SHODE = 4,
  ANDOKHTE_ACCOUNT = 5,
  SPECIAL_SHORT_ACCOUNT = 6,
  PASANDAZ = 7,
  SHORT_ACCOUNT = 8,
  LONG_ACCOUNT = 9,
}

export const DepositOwnerType = {
  /** The deposit belongs to several people. */
  MOSHTARAK: 'MOSHTARAK',
  /** The deposit belongs to the customer alone. Note the spelling: `WithdrawalOption` has `BE_TANHAYEE`. */
  BE_TANHAYI: 'BE_TANHAYI',
} as const;
export type DepositOwnerType = keyof typeof DepositOwnerType;

/** Which of a deposit's owners may withdraw money. */
export const WithdrawalOption = {
  NONE: 'NONE',
  /** The owners may withdraw money only under certain conditions. */
  MASHRUT: 'MASHRUT',
  /** Each owner may withdraw alone. */
  BE_TANHAYEE: 'BE_TANHAYEE',
} as const;
export type WithdrawalOption = keyof typeof WithdrawalOption;

/** Ways to withdraw money from a deposit. */
export const WithdrawalMethod = {
  CHEQUE: 'CHEQUE',
  PAYMENT_ORDER: 'PAYMENT_ORDER',
  CARD: 'CARD',
  PASSBOOK: 'PASSBOOK',
} as const;
export type WithdrawalMethod = keyof typeof WithdrawalMethod;

export const DepositStatus = {
  CLOSE: 'CLOSE',
  OPEN: 'OPEN',
  NEGATIVE_BLOCK: 'NEGATIVE_BLOCK',
  POSITIVE_BLOCK: 'POSITIVE_BLOCK',
  BLOCK: 'BLOCK',
  RESTING: 'RESTING',
  OLD: 'OLD',
  OPENING: 'OPENING',
} as const;
export type DepositStatus = keyof typeof DepositStatus;

/** Filter for deposits from which the customer can pay without other owners. */
export const OWN_SOURCE = {
  ownerType: DepositOwnerType.BE_TANHAYI,
  status: DepositStatus.OPEN,
  canBeSource: true,
} as const;

/** Filter for deposits from which the bank can take its fees, which are in its own currency. */
export const feeSource = () => ({
  status: DepositStatus.OPEN,
  canBeSource: true,
  currency: currencyCodeOf(),
});
