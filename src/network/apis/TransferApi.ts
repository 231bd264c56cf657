import { api, command } from '../ApiManager';
import { ApiMapping } from '../ApiMapping';
import type { Fields } from '../fields';
import { type TransferAnswer, transferServices } from '../services/transferServices';

const { transfer } = ApiMapping;

/** A file as base64. */
interface Pdf {
  readonly result: string;
}

/** A standing order between deposits of the bank. */
export interface ContinuousOrder {
  readonly serial: string;
  readonly description?: string;
  readonly registerDate: number;
  /** Whether the standing order is over or was cancelled. */
  readonly disable?: boolean;
  readonly transactionCount?: number;
}

/** One payment of a standing order between deposits. */
export interface ContinuousTransfer {
  readonly serial: string;
  readonly transactionDate?: number;
  readonly status?: string;
  readonly requestedAmount?: number;
  readonly transferredAmount?: number;
  readonly currency?: string;
  readonly sourceDepositNumber: string;
  readonly destinationDepositNumber: string;
  readonly destinationDepositOwnerName?: string;
  readonly payId?: string;
  readonly transferProblemType?: string;
  readonly transferredDate?: number;
  readonly documentNumber?: string;
  readonly transactionCount?: number;
}

export const TransferApi = {
  inquiryAllowedReasons: api<object>(transfer.inquiryAllowedReasons).record<
    Fields<'amount' | 'sourceDepositNumber' | 'destinationDto'>
  >(),
  activeBanks: api<{ activeBanks: readonly { readonly code?: string }[] }>(
    transfer.getActiveBanksPolTransfer,
  ).empty(),
  depositToDepositAutoTransfer: command('pays', transfer.depositToDepositAutoTransfer)
    .answers<TransferAnswer>()
    .record<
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
  achAutoTransfer: command('pays', transfer.achAutoTransfer)
    .answers<TransferAnswer>()
    .record<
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
  getAutoTransferList: api<{
    listDetails?: readonly ContinuousOrder[];
    detailTransactionList?: readonly ContinuousOrder[];
    totalRecordCount?: number;
  }>(transfer.getAutoTransferList).record(),
  getAutoTransferListPdf: api<Pdf>(transfer.getAutoTransferListPdf).record(),
  getAchAutoTransferListPdf: api<Pdf>(transfer.getAchAutoTransferListPdf).record(),
  getAchAutoTransferDetailsPdf: api<Pdf>(transfer.getAchAutoDetailTransferListPdf).record(),
  getDepositAutoTransferDetailsPdf: api<Pdf>(transfer.getDepositAutoTransferDetailsPdf).record(),
  getAutoTransferDetail: api<{ listDetails?: readonly ContinuousTransfer[] }>(
    transfer.getAutoTransferDetail,
  ).record(),
  achCancel: transferServices.achCancel,
  achCancelTransaction: command('binds', transfer.achCancelTransaction)
    .answers<{ achTransactionOperations: { transactionState?: string }[] }>()
    .record<Fields<'traceNumber'>>(),
  disableTransfer: command('binds', transfer.disableTransfer).record<Fields<'serial'>>(),
};
