import { api, command } from '../ApiManager';
import { ApiMapping } from '../ApiMapping';
import type { Fields } from '../fields';

const { cheque } = ApiMapping;

type SheetAmount = Fields<
  'depositNumber' | 'sheetSerialNumber' | 'amount?' | 'issueDate?' | 'owner' | 'description?'
>;

/** Cheque books and their sheets. */
export const ChequeApi = {
  sheetsList: api<{ sheetDetails: unknown[] }>(cheque.sheetsList).record(),
  chequeBookList: api<{ books: unknown[]; totalRecordCount?: number }>(cheque.chequeBookList).record<
    Fields<'depositNumber?' | 'chequeMedia?' | 'length?'>
  >(),
  availableChequeBookSheets: api<{ availableCount: unknown[] }>(cheque.availableChequeBookSheets).record(),
  transferChequeList: api<{ sheets: unknown[] }>(cheque.transferChequeList).record(),
  registerChequeBook: command('binds', cheque.registerChequeBook).record<
    Fields<'depositNumber' | 'sheetsCount' | 'description' | 'branchCode'>
  >(),
  removeCheque: command('binds', cheque.removeCheque).record<SheetAmount>(),
  blockCheque: command('binds', cheque.blockCheque).record<
    Fields<'depositNumber' | 'sheetSerialNumbers' | 'blockedReason'>
  >(),
  registerChequeAmount: command('binds', cheque.registerChequeAmount).record<SheetAmount>(),
};
