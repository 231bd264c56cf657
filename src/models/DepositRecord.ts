import type { DepositOwnerType, DepositStatus, WithdrawalMethod, WithdrawalOption } from './depositKinds';

/**
 * A deposit of the customer. This object is changed in place, so that screens that show the deposit see the changes.
 */
export interface DepositRecord {
  depositNumber: string;
  /** Which of the owners may withdraw money. */
  withdrawalOptionstatus?: WithdrawalOption;
  depositWithdrawalMethods?: readonly WithdrawalMethod[];
  type?: string;
  status?: DepositStatus;
  ownerType?: DepositOwnerType;
  personality?: string;
  /** The name of a value in `DepositGroupType`. */
  groupType?: string;
  /** The colour that the bank has set for deposits of this group. */
  color?: string;
  /** The whole balance, and (below) the part that can be withdrawn. */
  total?: string | number;
  balance?: string | number;
  currency?: string;
  balanceCurrency?: string;
  ibanNumber?: string;
  nickname?: string;
  blockedAmount?: string | number;
  branch?: { readonly code?: string; readonly name?: string };
  canBeSource?: boolean;
  canBeDestination?: boolean;
  hasCard?: boolean;
  title?: string;
  closeable?: boolean;
  commercialDeposit?: boolean;
}

/** The current balance of a deposit. */
export interface BalanceEntry {
  readonly depositNumber: string;
  /** The part that can be withdrawn. */
  readonly balance?: string | number;
  readonly total?: string | number;
  readonly currency?: string;
}
