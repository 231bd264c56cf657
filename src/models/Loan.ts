import type { LoanRecord } from './LoanRecord';
import { SessionModel } from './SessionModel';

/** The customer's loans as any loan picker has loaded them last. */
export class Loan extends SessionModel {
  list?: readonly LoanRecord[];
}
