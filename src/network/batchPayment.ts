import { AppConstants } from '#/app/AppConstants';
import type { Fields } from './fields';
import { pick } from './operation';

const { PAYMENT_SOURCE } = AppConstants;

export type PaymentSource = typeof PAYMENT_SOURCE.CARD | typeof PAYMENT_SOURCE.DEPOSIT;

interface FromCard {
  readonly paymentSource: typeof PAYMENT_SOURCE.CARD;
  readonly card: Fields<'pan' | 'pin' | 'cvv2?' | 'expDate?'>;
}

interface FromDeposit extends Fields<'depositNumber' | 'constraints?' | 'otpChallengeValues?'> {
  readonly paymentSource: typeof PAYMENT_SOURCE.DEPOSIT;
}

export type BatchPayment = Fields<'email?' | 'phone?'> & {
  readonly billList: readonly { readonly payId: string | number; readonly billId: string | number }[];
} & (FromCard | FromDeposit);

/** Builds the request that pays several bills at once, from a card or from a deposit. */
export function batchPayment(params: BatchPayment): object {
  const billsInfo = params.billList.map(({ payId, billId }) => ({
    payId: String(payId),
    billId: String(billId),
  }));
  const receipt = { email: params.email, mobileNumber: params.phone };
  if (params.paymentSource === PAYMENT_SOURCE.CARD) {
    const { expDate, ...card } = pick(params.card, 'pan', 'pin', 'cvv2', 'expDate');
    return { ...receipt, ...card, expirationDate: expDate, billsInfo };
  }
  return {
    ...receipt,
    depositNumber: params.depositNumber,
    billsInfo,
    ...pick(params, 'constraints', 'otpChallengeValues'),
  };
}
