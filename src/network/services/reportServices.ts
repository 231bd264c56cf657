import { System } from '#/app/System';
import type { Fields } from '../fields';
import { pick } from '../operation';
import { get, post } from './request';

/** Reports of transfers and receipts, what their filters offer, and personal finance. */
export const reportServices = {
  /** One operation for all transfer reports; the path names the report. */
  getTransferReport: <
    Answer = { listDetails?: unknown[]; totalRecordCount?: number; detailTransactionList?: unknown[] },
  >(
    params: object,
    path: string,
  ) => post(path).send<Answer>(params),
  getRtgsBankList: <Answer = { bankDetails: unknown[] }>() =>
    post('report/transfer/rtgs/bankList').send<Answer>({ length: 10_000 }),
  getInstitutionsList: <Answer = { institutions: unknown[] }>() =>
    post('report/transfer/institution/list').send<Answer>({ length: 1000 }),

  getReceiptableServices: post<{
    receiptableServices: { serviceId: number; serviceTitle: string }[];
  }>('report/receipt/receiptable/services').fields('operationTypes?', 'reportTypes?'),
  getReceiptConfiguration: get<{ dateRangeMaxDays?: number }>('report/receipt/configuration').nothing(),
  getReceiptList: post<{ receiptDetails: unknown[]; hasMoreItem?: boolean }>('report/receipt/list').from(
    (
      params: Fields<
        'serviceIds?' | 'referenceNumber?' | 'fromOperationDate?' | 'toOperationDate?' | 'offset'
      >,
    ) => ({
      ...pick(params, 'serviceIds', 'referenceNumber', 'fromOperationDate', 'toOperationDate', 'offset'),
      length: System.getInstance().mivoServerConfigs.lengthServiceList,
      showDetails: false,
    }),
  ),
  getReceiptDetail: post<{ receiptDestinationDetails: unknown[]; hasMoreItem?: boolean }>(
    'report/receipt/details',
  ).from((params: Fields<'receiptId' | 'operationDate?' | 'offset'>) => ({
    ...pick(params, 'receiptId', 'operationDate', 'offset'),
    length: 10,
  })),

  getAllCategories: get<unknown[]>('pfm/allCategories').record(),
  getTransactionsByCategories: post<{ categorizedBillStatements: unknown[] }>(
    'pfm/report/categoryStatistics',
  ).record<Fields<'depositNumber' | 'action' | 'fromDate' | 'toDate'>>(),
  getCategorizedTransactions: post<{
    billStatements: unknown[];
    currency?: string;
    hasMoreItem?: boolean;
  }>('pfm/transactions').record<
    Fields<'depositNumber' | 'fromDate' | 'toDate' | 'action' | 'length' | 'offset' | 'subCategoryIds?'>
  >(),
};
