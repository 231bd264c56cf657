import { AppConstants } from '#/app/AppConstants';
import type { PaidTopUp } from '#/models/ReceiptInfo';
import { type BatchPayment, batchPayment } from '../batchPayment';
import type { Fields } from '../fields';
import { pick } from '../operation';
import { get, pays, post } from './request';

const { CARD } = AppConstants.PAYMENT_SOURCE;

type Source =
  | ({ readonly paymentSource: 'CARD' } & Fields<'pan' | 'pin' | 'cvv2?' | 'expirationDate?'>)
  | ({ readonly paymentSource: 'DEPOSIT' } & Fields<'depositNumber' | 'constraints?'>);

type TopUp = Source & Fields<'mobileNumber' | 'amount'>;

type ServicePayment = Source & Fields<'paymentServiceId' | 'inputParameters?' | 'mobile?' | 'email?'>;

/** Bills, top-up, payment services and cardless cash. */
export const paymentServices = {
  billPreview: get('payments/bill/preview').fields('billId', 'payId', 'totalAmount'),
  getBillConstraints: <Answer = { constraints?: string[] }>(amount: string | number) =>
    get('payments/bill/constraints').send<Answer>({ totalAmount: parseInt(String(amount), 10) }),
  batchBillPayment: (params: BatchPayment) =>
    pays(`payments/bill/${params.paymentSource === CARD ? 'card' : 'deposit'}/pay`).write(
      batchPayment(params),
    ),

  getTopUpList: get<{ chargeList: unknown[]; currency?: string }>('payments/topup/list').nothing(),
  topUpPreview: <Answer = { appliedAmount?: number; currency?: string; constraints?: string[] }>(
    mobileNumber: string,
    amount: string | number,
  ) => get('payments/topup/preview').send<Answer>({ mobileNumber, amount }),
  topUpPayment: (params: TopUp) => {
    const charge = pick(params, 'mobileNumber', 'amount');
    return params.paymentSource === CARD
      ? pays<PaidTopUp>('payments/topup/card/pay').write({
          ...pick(params, 'pan', 'pin', 'cvv2', 'expirationDate'),
          ...charge,
        })
      : pays<PaidTopUp>('payments/topup/deposit/pay').write({
          ...pick(params, 'depositNumber', 'constraints'),
          ...charge,
        });
  },

  getPaymentServices: get<unknown[]>('payments/thirdParty/getPaymentServices').empty(),
  getPaymentPreview: post('payments/thirdParty/getPaymentPreview').fields(
    'paymentServiceId',
    'inputParameters?',
  ),
  paymentServicesPayment: (params: ServicePayment) => {
    const service = pick(params, 'paymentServiceId', 'inputParameters', 'mobile', 'email');
    return params.paymentSource === CARD
      ? pays('payments/thirdParty/payment').write({
          ...service,
          ...pick(params, 'pan', 'pin', 'cvv2', 'expirationDate'),
        })
      : pays('payments/thirdParty/depositPayment').write({
          ...service,
          ...pick(params, 'depositNumber', 'constraints'),
        });
  },

  getCardlessCashReport: post<{ infos: unknown[] }>('cardlessCash/getCardlessCashReport').from(
    (
      params: Fields<
        | 'depositNumber?'
        | 'title?'
        | 'status?'
        | 'receiverMobileNumber?'
        | 'fromAmount?'
        | 'toAmount?'
        | 'fromDate'
        | 'toDate'
        | 'length'
      >,
    ) => ({
      ...pick(
        params,
        'depositNumber',
        'title',
        'status',
        'receiverMobileNumber',
        'fromAmount',
        'toAmount',
        'fromDate',
        'toDate',
        'length',
      ),
      descending: true,
    }),
  ),
  cancelCardlessCash: (referenceId: unknown) => get('cardlessCash/cancelCardlessCash').send({ referenceId }),
  resendCardlessCashMessage: (referenceId: unknown) =>
    get('cardlessCash/resendCardlessCashMessage').send({ referenceId }),
};
