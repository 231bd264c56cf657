/** Whoever is named on a cheque, as every operation sends and gets him. */
export interface ChequeRelatedPerson {
  readonly name?: string;
  /** Registration number of a company; empty for people from abroad. */
  readonly nationalId?: string | null;
  readonly pervasiveId?: string;
  readonly personalityType?: string;
  /** Of somebody who acts for a company; such an entry has nothing else. */
  readonly signerId?: string;
  /** A key of `payCheque.acceptanceStatusList`. */
  readonly acceptanceStatus?: string;
  readonly lastActionDate?: number;
}
