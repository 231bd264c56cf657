import type { DepositOwnerType, DepositStatus, WithdrawalMethod, WithdrawalOption } from './depositKinds';

/** A deposit of the customer's. Screens that show it see later changes to its record. */
export interface DepositRecord {
  depositNumber: string;
  /** Who may withdraw. */
  withdrawalOptionstatus?: WithdrawalOption;
  depositWithdrawalMethods?: readonly WithdrawalMethod[];
  type?: string;
  status?: DepositStatus;
  ownerType?: DepositOwnerType;
  personality?: string;
  /** The name of a `DepositGroupType`. */
  groupType?: string;
  /** Of the group, when the bank gives it one. */
  color?: string;
  /** The whole balance, and what can be withdrawn of it. */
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

/** A deposit's fresh balance. */
export interface BalanceEntry {
  readonly depositNumber: string;
  /** What can be withdrawn. */
  readonly balance?: string | number;
  readonly total?: string | number;
  readonly currency?: string;
}
