import { AppConstants } from '#/app/AppConstants';
import type { PaidBills } from '#/models/ReceiptInfo';
import { api, command } from '../ApiManager';
import { ApiMapping } from '../ApiMapping';
import { type BatchPayment, batchPayment } from '../batchPayment';
import type { Fields } from '../fields';

const { paymentApi, paymentServices } = ApiMapping;

const cardBillPayment = command<PaidBills>('pays', paymentServices.cardBillPayment).record();
const depositBillPayment = command<PaidBills>('pays', paymentServices.depositBillPayment).record();

/** Bills. */
export const PaymentApi = {
  saveFavoriteBillsByGroup: api(paymentApi.saveFavoriteBillsByGroup).record(),
  saveFavoriteBill: api<object>(paymentApi.saveFavoriteBill).record<
    Fields<'identifier' | 'billType' | 'title'>
  >(),
  removeFavoriteBill: api(paymentApi.removeFavoriteBill).record<Fields<'id'>>(),
  favoriteBillList: api<unknown[]>(paymentApi.favoriteBillList).record(),
  billPreview: api(paymentServices.billPreview).record<Fields<'billId' | 'payId' | 'totalAmount'>>(),
  getBillConstraints: api<{ constraints?: string[] }>(paymentServices.getBillConstraints).record(),
  cardBillPayment,
  depositBillPayment,
  batchBillPayment: (params: BatchPayment) => {
    const pay =
      params.paymentSource === AppConstants.PAYMENT_SOURCE.CARD ? cardBillPayment : depositBillPayment;
    return pay(batchPayment(params));
  },
};
