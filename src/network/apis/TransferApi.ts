import { api, command } from '../ApiManager';
import { ApiMapping } from '../ApiMapping';
import type { Fields } from '../fields';
import type { TransferAnswer } from '../services/transferServices';

const { transfer } = ApiMapping;

interface Report {
  readonly listDetails: unknown[];
  readonly totalRecordCount?: number;
}

/** A file as base64. */
interface Pdf {
  readonly result: string;
}

export const TransferApi = {
  inquiryAllowedReasons: api<object>(transfer.inquiryAllowedReasons).record<
    Fields<'amount' | 'sourceDepositNumber' | 'destinationDto'>
  >(),
  activeBanks: api<{ activeBanks: unknown[] }>(transfer.getActiveBanksPolTransfer).empty(),
  depositToDepositAutoTransfer: command<TransferAnswer>('pays', transfer.depositToDepositAutoTransfer).record<
    Fields<
      | 'sourceDepositNumber'
      | 'destinationDepositNumber'
      | 'amount'
      | 'sourceDescription?'
      | 'destinationDescription?'
      | 'reasonCode?'
      | 'constraints?'
      | 'autoTransactionDateDetails'
    >
  >(),
  achAutoTransfer: command<TransferAnswer>('pays', transfer.achAutoTransfer).record<
    Fields<
      | 'depositNumber'
      | 'destinationIbanNumber'
      | 'fullName'
      | 'amount'
      | 'sourceComment?'
      | 'destinationComment?'
      | 'payId?'
      | 'reason?'
      | 'constraints?'
      | 'periods'
    >
  >(),
  getAutoTransferList: api<Report>(transfer.getAutoTransferList).record(),
  getAutoTransferListPdf: api<Pdf>(transfer.getAutoTransferListPdf).record(),
  getAchAutoTransferListPdf: api<Pdf>(transfer.getAchAutoTransferListPdf).record(),
  getAchAutoTransferDetailsPdf: api<Pdf>(transfer.getAchAutoDetailTransferListPdf).record(),
  getDepositAutoTransferDetailsPdf: api<Pdf>(transfer.getDepositAutoTransferDetailsPdf).record(),
  getAutoTransferDetail: api<Report>(transfer.getAutoTransferDetail).record(),
  achCancel: command('binds', transfer.achCancel).record<Fields<'referenceId'>>(),
  achCancelTransaction: command<{ achTransactionOperations: { transactionState?: string }[] }>(
    'binds',
    transfer.achCancelTransaction,
  ).record<Fields<'traceNumber'>>(),
  disableTransfer: command('binds', transfer.disableTransfer).record<Fields<'serial'>>(),
};
