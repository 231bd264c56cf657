/** A sheet of a cheque book, on paper or digital. */
export interface ChequeSheetRecord {
  /** Sheets from before the national registry have none. */
  readonly sayadId?: string;
  /** Of the sheet, and of its book. */
  readonly serialNumber?: string;
  readonly seriesNumber?: string;
  readonly status: string;
  readonly chequeMediaType?: string;
  readonly amount?: number;
  readonly currency?: string;
  readonly description?: string;
  readonly blockable?: boolean;
  readonly issueDate?: number;
  /** The day that is written on the cheque. */
  readonly registeredCheckDate?: number;
  readonly statusChangedDate?: number;
}
