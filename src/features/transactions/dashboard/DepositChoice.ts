import type { DepositRecord } from '#/models/DepositRecord';

/** The deposit that a widget shows. It comes from the customer's deposit list, or from the list of balances. */
export type DepositChoice = Pick<DepositRecord, 'depositNumber' | 'balance' | 'currency'>;
