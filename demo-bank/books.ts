import type { Customer } from './customers';
import type { Ledger } from './ledger';
import type { TransferBook } from './TransferBook';

/** What everything that moves money needs of the bank. */
export interface Books {
  readonly customers: readonly Customer[];
  readonly ledger: Ledger;
  readonly transfers: TransferBook;
  readonly configuration: Readonly<Record<string, unknown>>;
  /** What happened before was written into the books as the past. */
  readonly opened: number;
  readonly now: () => number;
}
