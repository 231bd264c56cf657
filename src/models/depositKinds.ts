/** The bank sends the names, never the numbers. */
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
  /** With others. */
  MOSHTARAK: 'MOSHTARAK',
  /** By the customer alone. Beware: who may withdraw alone is spelled otherwise. */
  BE_TANHAYI: 'BE_TANHAYI',
} as const;
export type DepositOwnerType = keyof typeof DepositOwnerType;

/** Who may withdraw. */
export const WithdrawalOption = {
  NONE: 'NONE',
  /** Under conditions. */
  MASHRUT: 'MASHRUT',
  /** Each owner alone. */
  BE_TANHAYEE: 'BE_TANHAYEE',
} as const;
export type WithdrawalOption = keyof typeof WithdrawalOption;

/** By what money leaves a deposit. */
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

/** From which a customer can pay without anybody else. */
export const OWN_SOURCE = {
  ownerType: DepositOwnerType.BE_TANHAYI,
  status: DepositStatus.OPEN,
  canBeSource: true,
} as const;

/** From which the bank takes its fees. */
export const FEE_SOURCE = { status: DepositStatus.OPEN, canBeSource: true, currency: 'IRR' } as const;
