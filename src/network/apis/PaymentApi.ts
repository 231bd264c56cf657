import { AppConstants } from '#/app/AppConstants';
import type { PaidBills } from '#/models/ReceiptInfo';
import { api, command } from '../ApiManager';
import { ApiMapping } from '../ApiMapping';
import { type BatchPayment, batchPayment } from '../batchPayment';
import type { Fields } from '../fields';
import { paymentServices as services } from '../services/paymentServices';

const { paymentApi, paymentServices } = ApiMapping;

const cardBillPayment = command<PaidBills>('pays', paymentServices.cardBillPayment).record();
const depositBillPayment = command<PaidBills>('pays', paymentServices.depositBillPayment).record();

/** A bill that the customer pays again and again. */
interface ListedBill {
  readonly identifier: string;
  readonly title: string;
  readonly type: string;
  readonly id?: string | number;
}

/** Bills. */
export const PaymentApi = {
  saveFavoriteBillsByGroup: api(paymentApi.saveFavoriteBillsByGroup).record(),
  saveFavoriteBill: api<object>(paymentApi.saveFavoriteBill).record<
    Fields<'identifier' | 'billType' | 'title'>
  >(),
  removeFavoriteBill: api(paymentApi.removeFavoriteBill).record<Fields<'id'>>(),
  favoriteBillList: api<readonly ListedBill[]>(paymentApi.favoriteBillList).record(),
  billPreview: services.billPreview,
  getBillConstraints: ({ totalAmount }: Fields<'totalAmount'>) => services.getBillConstraints(totalAmount),
  cardBillPayment,
  depositBillPayment,
  batchBillPayment: (params: BatchPayment) => {
    const pay =
      params.paymentSource === AppConstants.PAYMENT_SOURCE.CARD ? cardBillPayment : depositBillPayment;
    return pay(batchPayment(params));
  },
};
