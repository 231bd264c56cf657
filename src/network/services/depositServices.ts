import type { Fields } from '../fields';
import { pick } from '../operation';
import { binds, get, post } from './request';

const PAGE = 20;
/** How many rows are requested when the whole statement is wanted; hardly any statement is longer. */
const WHOLE_STATEMENT = 32_800;

type SummaryFilter = Fields<
  'depositNumber?' | 'filterTransactionAction?' | 'fromDate?' | 'toDate?' | 'order?'
>;

type StatementFilter = SummaryFilter &
  Fields<'length?' | 'offset?' | 'fromAmount?' | 'toAmount?' | 'description?' | 'payId?'>;

interface Statement {
  readonly billStatements?: readonly StatementRow[];
  readonly hasMoreItem?: boolean;
  readonly currency?: string;
}

/**
 * Copies the filter's fields that are in use. An empty text, 0 and undefined all mean that the customer did not filter
 * by that field.
 */
const given = <Params extends object>(params: Params, ...names: readonly (keyof Params)[]) =>
  Object.fromEntries(names.filter((name) => params[name]).map((name) => [name, params[name]]));

const summary = (params: SummaryFilter) => ({
  depositNumber: params.depositNumber,
  ...(params.filterTransactionAction && params.filterTransactionAction !== 'ALL'
    ? { action: params.filterTransactionAction }
    : {}),
  ...(params.fromDate && params.toDate ? pick(params, 'fromDate', 'toDate') : {}),
  ...given(params, 'order'),
});

const statement = (params: StatementFilter, length: number) => ({
  ...summary(params),
  length: params.length || length,
  offset: params.offset,
  ...given(params, 'fromAmount', 'toAmount', 'description', 'payId'),
});

export interface RateRecord {
  readonly depositTypeName: string;
  readonly rate?: number;
  readonly currency?: string;
  readonly depositType: string | number;
}

/** One line of a deposit's or a card's statement, as the bank sends it. */
export interface StatementRow {
  /** The id under which the bank stores the customer's note on this line. */
  readonly id?: string | number;
  readonly date?: number;
  /** Positive for money that came in, negative for money that went out. */
  readonly amount: number;
  /** The balance right after this line. */
  readonly balance?: number;
  /** The bank's description of this line of the statement. It may contain card numbers. */
  readonly description?: string;
  /** The kind of transaction, in a word or two. */
  readonly transactionDescription?: string;
  readonly referenceNumber?: string | number;
  readonly currency?: string;
  /**
   * The customer's own note on this line. It is changed in place, so that the list has the new text when the row is
   * opened again.
   */
  note?: string;
}

export const depositServices = {
  getTransactionsList: post<Statement>('deposit/transactions').from((params: StatementFilter) =>
    statement(params, PAGE),
  ),
  getTransactionsSummaryList: post('deposit/transactions/summary').from(summary),
  /** The answer contains the PDF file as base64. */
  generateTransactionsPDF: post<{ result: string }>('deposit/transactions/pdf').from(
    (params: StatementFilter & Fields<'pan?' | 'calendar?' | 'currency?'>) => ({
      ...statement(params, WHOLE_STATEMENT),
      ...given(params, 'pan', 'calendar', 'currency'),
    }),
  ),
  setTransactionNote: post('deposit/transactions/note').keeps().fields('depositNumber', 'id', 'note'),

  getDepositBalance: post('deposit/balance').fields('depositNumber'),
  saveDepositNickname: post('deposit/nickname')
    .keeps()
    .from((params: Fields<'depositNumber' | 'value?'>) => ({
      depositNumber: params.depositNumber,
      nickname: params.value,
    })),
  depositFavoriteList: post('deposit/favorite/list').fields('deposits'),
  removeDepositFavorite: post('deposit/favorite/remove').fields('depositNumber'),
  inaugurationDeposits: () => post('deposit/inaugurations').send({ length: 100 }),
  depositRates: post<{ totalRecords?: number; depositRates?: readonly RateRecord[] }>(
    'deposit/depositRates',
  ).from(({ offset }: Fields<'offset'>) => ({ length: 30, offset })),
  getDepositTypeList: get<{ totalRecordCount?: number; depositTypes: unknown[] }>(
    'deposit/authorizedDepositTypesList',
  ).empty(),
  getCloseDepositPreview: post<{ totalAmount?: { amount: number; currency?: string } }>(
    'deposit/closeDepositPreview',
  ).record<Fields<'depositNumber'>>(),
  closeDeposit: binds('deposit/closeDeposit').record<Fields<'depositNumber' | 'destinationDepositNumber?'>>(),
};
