/** A sheet of a cheque book, either on paper or digital. */
export interface ChequeSheetRecord {
  /** The number in the central bank's register (Sayad). Older sheets have none. */
  readonly sayadId?: string;
  /** The sheet's serial number, and (below) the series of its cheque book. */
  readonly serialNumber?: string;
  readonly seriesNumber?: string;
  readonly status: string;
  /** True for a cheque that the customer has received: it isn't from a book of his own. */
  readonly isReceived?: boolean;
  readonly chequeMediaType?: string;
  readonly amount?: number;
  readonly currency?: string;
  readonly description?: string;
  readonly blockable?: boolean;
  readonly issueDate?: number;
  /** The date written on the cheque. */
  readonly registeredCheckDate?: number;
  readonly statusChangedDate?: number;
}
