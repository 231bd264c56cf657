import { i18n } from '#/i18n';
import type { DepositPaymentInfo, PaymentInfo } from '#/models/PaymentInfo';
import type { TransferParams } from '#/models/TransferParams';
import type { TransferKind } from '#/network/services/transferServices';
import { expiryCode } from '../cards/cardExpiry';

const isFilled = (value: unknown) => value !== undefined && value !== null && value !== '';

/** Drops the fields that are empty. */
const filled = <Record extends object>(fields: Record): Partial<Record> =>
  Object.fromEntries(Object.entries(fields).filter(([, value]) => isFilled(value))) as Partial<Record>;

type Source = PaymentInfo['paymentSource'];

/** What the customer has entered to pay from a card or from a deposit. */
function paymentFrom<Type extends Source>(type: Type, { paymentInfo }: TransferParams) {
  if (paymentInfo?.paymentSource !== type) throw new Error(`This transfer is not paid from a ${type}.`);
  return paymentInfo as Extract<PaymentInfo, { readonly paymentSource: Type }>;
}

const reasonCodeOf = ({ reason, reasonCode }: DepositPaymentInfo) =>
  filled({ reasonCode: isFilled(reasonCode) ? reasonCode : reason?.code });

export function createTransferFromCardRequestData<Destination extends string>(
  params: TransferParams,
  destination: Destination,
) {
  const payment = paymentFrom('CARD', params);
  const { pan, pin, cvv2, amount, twoPhaseReferenceCode, payId, constraints } = payment;
  const expirationDate = expiryCode(payment);
  return {
    pan,
    pin,
    ...(expirationDate ? { cvv2, expirationDate } : { expirationDate: null }),
    amount,
    twoPhaseReferenceCode,
    ...filled({ payId, constraints }),
    ...({ [destination]: params.destination } as Record<Destination, string>),
  };
}

export function createDepositToDepositRequestData(params: TransferParams) {
  const payment = paymentFrom('DEPOSIT', params);
  const { amount, sourceComment, destinationComment, constraints, payId, reason } = payment;
  return {
    depositNumber: params.source,
    destinationDepositNumber: params.destination,
    amount,
    sourceComment,
    destinationComment,
    constraints,
    ...filled({ payId, reason }),
    ...reasonCodeOf(payment),
  };
}

export function createDepositToCardRequestData(params: TransferParams) {
  const { amount, twoPhaseReferenceCode, sourceComment, destinationComment, constraints, payId } =
    paymentFrom('DEPOSIT', params);
  return {
    depositNumber: params.source,
    destinationPan: params.destination,
    amount,
    twoPhaseReferenceCode,
    sourceComment,
    destinationComment,
    constraints,
    ...filled({ payId }),
  };
}

export function createAchOrRtgsOrPolRequestData<Owner extends object>(params: TransferParams, owner: Owner) {
  const { amount, sourceComment, constraints, payId, reason } = paymentFrom('DEPOSIT', params);
  return {
    depositNumber: params.source,
    destinationIbanNumber: params.destination,
    ...owner,
    amount: String(amount),
    sourceComment,
    constraints,
    ...filled({ payId, reason }),
  };
}

const datesOf = ({ automateTransferDetails }: TransferParams) =>
  automateTransferDetails?.computedTiming ?? [];

export function createDepositToDepositAutoTransferRequestData(params: TransferParams) {
  const payment = paymentFrom('DEPOSIT', params);
  const { amount, sourceComment, destinationComment, constraints, payId } = payment;
  return {
    sourceDepositNumber: params.source,
    destinationDepositNumber: params.destination,
    amount,
    sourceDescription: sourceComment,
    destinationDescription: destinationComment,
    constraints,
    ...reasonCodeOf(payment),
    autoTransactionDateDetails: datesOf(params).map((issueDate) => ({ issueDate, ...filled({ payId }) })),
  };
}

export function createAchAutoTransferRequestData(params: TransferParams) {
  const { amount, sourceComment, destinationComment, constraints, payId, reason } = paymentFrom(
    'DEPOSIT',
    params,
  );
  return {
    depositNumber: params.source,
    destinationIbanNumber: params.destination,
    ...toOwner(params),
    amount,
    sourceComment,
    destinationComment,
    constraints,
    ...filled({ payId, reason }),
    periods: datesOf(params).map((issueDate) => ({ issueDate, ...filled({ factorNumber: payId }) })),
  };
}

const toOwner = ({ destinationOwnerFullName }: TransferParams) => ({
  fullName: destinationOwnerFullName || i18n.transfer.unknownOwner,
});

/** Builds the final request for each kind of transfer that is sent at once. */
export const transferRequests = {
  cardToCard: (params: TransferParams) => createTransferFromCardRequestData(params, 'destinationPan'),
  cardToDeposit: (params: TransferParams) =>
    createTransferFromCardRequestData(params, 'destinationDepositNumber'),
  cardToIban: (params: TransferParams) => createTransferFromCardRequestData(params, 'destinationIbanNumber'),
  depositToDeposit: createDepositToDepositRequestData,
  depositToCard: createDepositToCardRequestData,
  depositToIbanAch: (params: TransferParams) => createAchOrRtgsOrPolRequestData(params, toOwner(params)),
  depositToIbanPol: (params: TransferParams) => createAchOrRtgsOrPolRequestData(params, toOwner(params)),
  depositToIbanRtgs: (params: TransferParams) =>
    createAchOrRtgsOrPolRequestData(params, {
      firstName: params.destinationOwnerFirstName || i18n.transfer.unknownOwner,
      lastName: params.destinationOwnerLastName || i18n.transfer.unknownOwner,
    }),
} satisfies Readonly<Record<TransferKind, (params: TransferParams) => object>>;

export const createTransferRequestData = (params: TransferParams): object =>
  transferRequests[params.transferType](params);
