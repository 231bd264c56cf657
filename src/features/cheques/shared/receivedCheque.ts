import type { ChequeSheetRecord } from '#/models/ChequeSheet';
import type { ChequeRecord } from './chequeRecord';

type Money = Pick<ChequeSheetRecord, 'amount' | 'currency'>;

/** A cheque that somebody has written to the customer. Lists draw it like a sheet. */
export interface ReceivedCheque extends Omit<ChequeRecord, 'dueDate' | 'amountDto' | keyof Money>, Money {
  readonly dueDate?: number;
  readonly amountDto?: Money;
  /** A word of `ChequeDemonstrativeStatus`, and so is its `demonstrativeStatus`. */
  readonly chequeStatus: string;
  readonly demonstrativeStatus?: string;
  /** The same under the names that sheets have. */
  readonly status: string;
  readonly chequeMediaType?: string;
  readonly registeredCheckDate?: number;
  /** It belongs to several people, who must act together. */
  readonly shared?: boolean;
  /** Words of `ChequeOperation`. */
  readonly chequeAllowableOperations?: readonly string[];
  /** Whether it bounces without cover is not for its holder to say. */
  readonly returnable?: boolean;
}
