/** The rows of the bank's reports. */

export interface PaymentRecord {
  readonly paymentAmount: number;
  readonly paymentDate?: number;
  readonly billType?: string;
  readonly paymentServiceName?: string;
  readonly referenceNumber?: string;
  readonly paymentClient?: string;
}

export interface CardTransactionRecord {
  readonly pan: string;
  readonly opponentCardPan?: string;
  readonly opponentDepositNumber?: string;
  readonly amount: number;
  readonly transactionDate?: number;
  readonly cardTransactionType?: string;
  readonly isSystemReturn?: boolean;
  readonly referenceNumber?: string;
  readonly traceNumber?: string;
}

export interface ContinuousRecord {
  readonly serial: string;
  readonly sourceDepositNumber: string;
  readonly registerDate?: number;
  /** The bank sends either milliseconds or a text. */
  readonly startDate?: number | string;
  readonly endDate?: number;
  readonly status?: string;
  readonly transactionCount?: number;
}

export interface ContinuousDestinationRecord {
  readonly destinationDeposit: string;
  readonly sourceDeposit: string;
  readonly sourceDepositOwnerName?: string;
  readonly docNumber?: string;
  readonly requestedAmount?: number;
  readonly transferredAmount?: number;
  readonly currency?: string;
  readonly transactionDate?: number;
}

export interface InstitutionRecord {
  readonly amount: number;
  readonly currency?: string;
  readonly transactionDate?: number;
  readonly referenceNumber?: string;
  readonly paymentId?: string;
  readonly description?: string;
}

interface IbanRecord {
  readonly destinationIbanNumber: string;
  readonly sourceIbanNumber?: string;
  readonly destinationBank?: { readonly code?: string };
  readonly amount: number;
  readonly currency?: string;
  readonly referenceNumber: string;
  readonly factorNumber?: string;
  readonly description?: string;
}

export interface RtgsRecord extends IbanRecord {
  readonly firstName?: string;
  readonly lastName?: string;
  readonly date?: number;
  readonly status?: string;
}

export interface AchRecord extends IbanRecord {
  readonly destinationIbanOwnerName?: string;
  readonly issueDate?: number;
  readonly state?: string;
  readonly cancelable?: boolean;
  readonly changeable?: boolean;
}
