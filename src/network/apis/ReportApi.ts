import { api } from '../ApiManager';
import { ApiMapping } from '../ApiMapping';

const { report } = ApiMapping;

interface Report {
  readonly listDetails: unknown[];
  readonly totalRecordCount?: number;
}

export const ReportApi = {
  getAchTransferList: api<Report>(report.getAchTransferList).record(),
  getAchTransactionDetail: api<Report>(report.getAchTransactionDetail).record(),
};
