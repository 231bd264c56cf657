import type { Customer } from './customers';
import type { Ledger } from './ledger';
import type { TransferBook } from './TransferBook';

/** The parts of the bank that are needed wherever money is moved. */
export interface Books {
  readonly customers: readonly Customer[];
  readonly ledger: Ledger;
  readonly transfers: TransferBook;
  readonly configuration: Readonly<Record<string, unknown>>;
  /** When the bank opened. Earlier transactions are a made-up history. */
  readonly opened: number;
  readonly now: () => number;
}
