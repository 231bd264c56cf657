import type {
  BillCycleRecord,
  BillTransactionRecord,
  CreditDossierDebit,
  CreditDossierRecord,
} from '#/models/CreditDossier';
import { expiryCode, type PrintedExpiry } from '#/utils/cards/cardExpiry';
import type { Fields } from '../fields';
import { pick } from '../operation';
import type { StatementRow } from './depositServices';
import { binds, get, pays, post, postOnce } from './request';

interface Constraints {
  readonly constraints?: readonly string[];
}

type CardData = Fields<'pan' | 'pin' | 'cvv2?' | 'expireDate?'>;

const cardData = (params: CardData) => ({
  ...pick(params, 'pan', 'pin', 'cvv2'),
  expirationDate: params.expireDate,
});

export interface FavoriteRow {
  readonly id: string | number;
  readonly pan: string;
  readonly ownerName?: string;
  readonly nickName?: string;
  readonly expireYear?: string;
  readonly expireMonth?: string;
}

export interface AllowedDeposit {
  readonly depositNumber: string;
  readonly cardDepositRelation?: string;
}

export const cardServices = {
  /** Proves that the customer holds the card. */
  authenticate: postOnce('card/authenticate').from(cardData),
  getTransactionsListByCardInfo: postOnce<{ readonly transactionList?: readonly StatementRow[] }>(
    'card/transactionList',
  ).fields('pan', 'pin', 'cvv2?', 'expirationDate?'),
  getDepositBalanceOfCard: post('card/depositBalance').fields('pan'),

  cardFavoriteList: post<readonly FavoriteRow[]>('card/favorite/v2/list').fields('pans'),
  saveCardFavorite: postOnce<{ id: string | number }>('card/favorite/v2/save')
    .keeps()
    .fields('pan', 'nickName?', 'ownerName?', 'expireYear?', 'expireMonth?'),
  removeCardFavorite: post('card/favorite/v2/remove').from(({ id }: { readonly id: string | number }) => ({
    id: String(id),
  })),
  setCardNickname: post('card/nickname').keeps().fields('pan', 'nickname'),

  /** Blocks a card of the customer's own. */
  revokeCardWithCif: binds('card/easyRevoke').fields('pan'),
  /** Blocks a card that isn't listed as the customer's own. He proves with the card's data that he has it. */
  revokeCard: binds('card/revoke').from((params: Fields<'pan' | 'pin' | 'cvv2?'> & PrintedExpiry) => ({
    ...pick(params, 'pan', 'pin', 'cvv2'),
    expirationDate: expiryCode(params),
  })),

  changeCardSecondPassword: binds('card/changeSecondPassword').from(
    (params: CardData & Fields<'newPin' | 'constraints?'>) => ({
      ...cardData(params),
      ...pick(params, 'newPin', 'constraints'),
    }),
  ),
  changeCardSecondPinStatePreview: post<Constraints>('card/cardSecondPinState/preview').record<
    Fields<'unlimitedSecondPin'>
  >(),
  changeCardSecondPinState: binds('card/changeCardSecondPinState').record(),
  changeUnlimitedCardSecondPinState: binds('card/changeUnlimitedCardSecondPinState').record(),
  setCardSecondPinPreview: get<Constraints>('card/setCardSecondPin/preview').empty(),
  setCardSecondPin: binds('card/setCardSecondPin/do').record(),

  getCardAllowedDeposits: post<readonly AllowedDeposit[]>('card/getCardAllowedDeposits').record<
    Fields<'pan'>
  >(),
  changeCardMainDepositCommissionPreview: post<{
    commissionAmount?: { value: number; currency: string };
  }>('card/changeCardMainDepositCommissionPreview').record<Fields<'pan' | 'newDepositNumber'>>(),
  changeCardMainDeposit: binds('card/changeCardMainDeposit').record<
    Fields<'pan' | 'newDepositNumber' | 'commissionDepositNumber?'>
  >(),

  creditDossierList: post<{ totalRecordCount?: number; dossiers?: readonly CreditDossierRecord[] }>(
    'card/credit/dossierList',
  ).fields(
    'offset',
    'length',
    'dossierNumber?',
    'fromAvailableFund?',
    'toAvailableFund?',
    'status?',
    'fromOpenDate?',
    'toOpenDate?',
    'fromExpireDate?',
    'toExpireDate?',
  ),
  creditDossierBillList: post<{ totalRecordCount?: number; bills?: readonly BillCycleRecord[] }>(
    'card/credit/billList',
  ).fields(
    'offset',
    'length',
    'dossierNumber',
    'fromStartCycleDate?',
    'toStartCycleDate?',
    'fromEndCycleDate?',
    'toEndCycleDate?',
    'cycleStatus?',
    'clearingStatus?',
    'showTotalCount?',
  ),
  billTransactionList: post<{ totalRecord?: number; transactions?: readonly BillTransactionRecord[] }>(
    'card/credit/billTransactionList',
  ).fields(
    'offset',
    'length',
    'cif?',
    'billId',
    'fromDate?',
    'toDate?',
    'fromAmount?',
    'toAmount?',
    'processingCodes?',
    'showTotalCount?',
  ),
  getDebitDossier: get<CreditDossierDebit>('card/credit/debit').fields('dossierNumber'),
  creditDossierPayBillPreview: post<Constraints>('card/credit/payBill/preview').fields('amount', 'currency?'),
  creditDossierPayBill: pays('card/credit/payBill/do')
    .mayAnswer<{ readonly amount?: string | number } | undefined>()
    .fields(
      'dossierNumber',
      'payAmount?',
      'depositNumber?',
      'payFullSettlement',
      'payFromAutomaticDeposit',
      'constraints?',
    ),
};
