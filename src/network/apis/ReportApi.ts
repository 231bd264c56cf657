import { api } from '../ApiManager';
import { ApiMapping } from '../ApiMapping';

const { report } = ApiMapping;

export interface AchOrder {
  readonly referenceNumber: string;
  readonly registerDate: number;
  readonly status?: string;
  readonly transferType?: string;
  readonly description?: string;
  readonly transactionCount?: number;
}

/** One payment of a transfer order to other banks. */
export interface AchTransaction {
  readonly referenceNumber: string;
  readonly issueDate?: number;
  readonly state?: string;
  readonly amount: number;
  readonly currency?: string;
  readonly sourceIbanNumber: string;
  readonly destinationIbanNumber: string;
  readonly destinationIbanOwnerName?: string;
  readonly factorNumber?: string;
  readonly cancelable?: boolean;
  readonly traceNumber?: string;
}

export const ReportApi = {
  getAchTransferList: api<{ listDetails?: readonly AchOrder[]; totalRecordCount?: number }>(
    report.getAchTransferList,
  ).record(),
  getAchTransactionDetail: api<{ listDetails?: readonly AchTransaction[] }>(
    report.getAchTransactionDetail,
  ).record(),
};
