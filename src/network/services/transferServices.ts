import { AppConstants } from '#/app/AppConstants';
import type { TransferReason } from '#/models/Transfer';
import type { Fields } from '../fields';
import { pick } from '../operation';
import { binds, get, pays, post } from './request';

const { TYPES } = AppConstants.TRANSFER;

interface Reasons {
  readonly reasons: TransferReason[];
}

type Amount = string | number;

interface Preview {
  readonly constraints?: readonly string[];
  readonly twoPhaseReferenceCode?: string;
}

const preview =
  (path: string, from: string, to: string) =>
  <Answer = Preview>(source: string, amount: Amount, destination: string) =>
    post(`transfers/${path}/preview`).send<Answer>({ [from]: source, amount, [to]: destination });

/** Previews that may also belong to a scheduled transfer. */
const schedulablePreview =
  (path: string, from: string, to: string) =>
  <Answer = Preview>(source: string, amount: Amount, destination: string, isAutomateTransfer?: boolean) =>
    post(`transfers/${path}/preview`).send<Answer>({
      [from]: source,
      amount,
      [to]: destination,
      isAutomateTransfer,
    });

const previews = {
  cardToCardPreview: preview('cardToCard', 'pan', 'destinationPan'),
  cardToDepositPreview: preview('cardToDeposit', 'pan', 'destinationDepositNumber'),
  cardToIbanPreview: preview('cardToIban', 'pan', 'destinationIbanNumber'),
  depositToDepositPreview: schedulablePreview(
    'depositToDeposit',
    'depositNumber',
    'destinationDepositNumber',
  ),
  depositToCardPreview: preview('depositToCard', 'depositNumber', 'destinationPan'),
  depositToIbanAchPreview: schedulablePreview('depositToIban/ach', 'depositNumber', 'destinationIbanNumber'),
  depositToIbanRtgsPreview: preview('depositToIban/rtgs', 'depositNumber', 'destinationIbanNumber'),
  depositToIbanPolPreview: preview('depositToIban/pol', 'depositNumber', 'destinationIbanNumber'),
};

export type TransferKind = keyof typeof previews extends `${infer Kind}Preview` ? Kind : never;

interface Money {
  readonly amount?: Amount;
  readonly currency?: string;
}

/** What the receipt is made of. */
export interface TransferAnswer extends Money {
  readonly referenceNumber?: string;
  readonly commissionInfo?: Money;
  readonly subject?: string;
  readonly destinationComment?: string;
  readonly estimatedTransferDate?: string | number;
  /** Of a scheduled transfer, one for each date. */
  readonly transactions?: readonly { readonly estimatedTransferDate?: string | number }[];
}

interface PreviewParams {
  readonly transferType: TransferKind;
  readonly source: string;
  readonly amount: Amount;
  readonly destination: string;
  readonly isAutomateTransfer?: boolean;
}

/** Empty ones stay at home. */
const proven = ({ payId, constraints }: Fields<'payId?' | 'constraints?'>) => ({
  payId: payId || undefined,
  constraints: constraints || undefined,
});

type Proven = 'amount' | 'payId?' | 'constraints?';

const fromCard = <Destination extends string>(
  path: string,
  destination: Destination,
  readAmount: (amount: Amount) => Amount = (amount) => amount,
) => {
  type Name = 'pan' | 'pin' | 'cvv2?' | 'expirationDate?' | Destination | 'twoPhaseReferenceCode?' | Proven;
  const order = pays<TransferAnswer>(`transfers/${path}/doTransfer`).fields<Name>(
    'pan',
    'pin',
    'cvv2?',
    'expirationDate?',
    destination,
    'twoPhaseReferenceCode?',
    'amount',
    'payId?',
    'constraints?',
  );
  return (params: Fields<Name>) => order({ ...params, ...proven(params), amount: readAmount(params.amount) });
};

const toIban = <Owner extends string>(system: string, ...owner: readonly Owner[]) => {
  type Name = 'depositNumber' | 'destinationIbanNumber' | Owner | 'sourceComment?' | 'reason?' | Proven;
  const order = pays<TransferAnswer>(`transfers/depositToIban/${system}/doTransfer`).fields<Name>(
    'depositNumber',
    'destinationIbanNumber',
    ...owner,
    'sourceComment?',
    'reason?',
    'amount',
    'payId?',
    'constraints?',
  );
  return (params: Fields<Name>) => order({ ...params, ...proven(params), amount: String(params.amount) });
};

export const transferServices = {
  ...previews,

  /** The preview of the given kind of transfer. */
  getTransferPreview<Answer = Preview>(params: PreviewParams) {
    const { transferType, source, destination } = params;
    const amount = String(params.amount);
    if (transferType === TYPES.DEPOSIT_TO_DEPOSIT || transferType === TYPES.DEPOSIT_TO_IBAN_ACH) {
      const scheduled = params.isAutomateTransfer ? true : undefined;
      return previews[`${transferType}Preview`]<Answer>(source, amount, destination, scheduled);
    }
    return previews[`${transferType}Preview`]<Answer>(source, amount, destination);
  },

  cardToCardTransfer: fromCard('cardToCard', 'destinationPan', String),
  cardToDepositTransfer: fromCard('cardToDeposit', 'destinationDepositNumber'),
  cardToIbanTransfer: fromCard('cardToIban', 'destinationIbanNumber'),
  depositToDepositTransfer: pays<TransferAnswer>('transfers/depositToDeposit/doTransfer').from(
    (
      params: Fields<
        | 'depositNumber'
        | 'destinationDepositNumber'
        | 'amount'
        | 'sourceComment?'
        | 'destinationComment?'
        | 'reasonCode?'
        | 'payId?'
        | 'constraints?'
      >,
    ) => ({
      ...pick(
        params,
        'depositNumber',
        'destinationDepositNumber',
        'amount',
        'sourceComment',
        'destinationComment',
        'reasonCode',
      ),
      ...proven(params),
    }),
  ),
  depositToCardTransfer: pays<TransferAnswer>('transfers/depositToCard/doTransfer').from(
    (
      params: Fields<
        | 'depositNumber'
        | 'destinationPan'
        | 'amount'
        | 'twoPhaseReferenceCode?'
        | 'sourceComment?'
        | 'destinationComment?'
        | 'payId?'
        | 'constraints?'
      >,
    ) => ({
      ...pick(
        params,
        'depositNumber',
        'destinationPan',
        'amount',
        'twoPhaseReferenceCode',
        'sourceComment',
        'destinationComment',
      ),
      ...proven(params),
    }),
  ),
  depositToIbanAchTransfer: toIban('ach', 'fullName'),
  depositToIbanPolTransfer: toIban('pol', 'fullName'),
  depositToIbanRtgsTransfer: toIban('rtgs', 'firstName', 'lastName'),

  reasonsList: get<Reasons>('transfers/reasons').empty(),
  transferReasons: <Answer = Reasons>({ transferType }: { readonly transferType: string }) => {
    const ach = transferType === TYPES.DEPOSIT_TO_IBAN_ACH || transferType === TYPES.DEPOSIT_TO_IBAN_POL;
    return get(`transfers/depositToIban/${ach ? 'ach' : 'rtgs'}/reasons`).send<Answer>({});
  },
  commissionResult: get<{ result?: unknown }>('transfers/commissionResult').fields('serviceName'),
  transferInformation: post('transfers/information').fields('serviceNames'),
  transferComissionAndIssueDetails: post<{ transferDetailPreviewList: unknown[] }>(
    'transfers/transferDetailPreview',
  ).record<Fields<'subsystemTypeList' | 'depositNumber?' | 'amount'>>(),
  convertIbanToDepositNumber: post<{ depositNumber?: string }>('transfers/convertIbanToDepositNumber').fields(
    'iban',
  ),

  saveFavouriteTransfer: post<{ id: unknown; title?: string }>('transfers/favorite/save').fields(
    'title',
    'type?',
    'amount',
    'currency?',
    'source',
    'destination',
    'destinationName?',
  ),
  getFavouriteTransfers: post<{ favorites: unknown[] }>('transfers/favorite/list').from(
    (params: Fields<'types' | 'order?'>) => ({ ...pick(params, 'types', 'order'), length: 10_000 }),
  ),
  removeFavouriteTransfer: (id: unknown) => post('transfers/favorite/remove').send({ id }),
  achCancel: binds('transfers/ach/cancel').fields('referenceId'),
};
