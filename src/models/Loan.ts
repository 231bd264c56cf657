import type { LoanRecord } from './LoanRecord';
import { SessionModel } from './SessionModel';

/** The customer's loans, as a loan picker has last loaded them. */
export class Loan extends SessionModel {
  list?: readonly LoanRecord[];
}
