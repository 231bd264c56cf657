import { api, apiOnce } from '../ApiManager';
import { ApiMapping } from '../ApiMapping';
import type { Fields } from '../fields';
import { paymentServices } from '../services/paymentServices';

const { paymentApi } = ApiMapping;

/** A bill that the customer pays again and again. */
interface ListedBill {
  readonly identifier: string;
  readonly title: string;
  readonly type: string;
  readonly id?: string | number;
}

/** Favourite bills, and payment of bills. */
export const PaymentApi = {
  saveFavoriteBillsByGroup: apiOnce(paymentApi.saveFavoriteBillsByGroup).keeps().record(),
  saveFavoriteBill: apiOnce<object>(paymentApi.saveFavoriteBill)
    .keeps()
    .record<Fields<'identifier' | 'billType' | 'title'>>(),
  removeFavoriteBill: api(paymentApi.removeFavoriteBill).keeps().record<Fields<'id'>>(),
  favoriteBillList: api<readonly ListedBill[]>(paymentApi.favoriteBillList).record(),
  billPreview: paymentServices.billPreview,
  getBillConstraints: ({ totalAmount }: Fields<'totalAmount'>) =>
    paymentServices.getBillConstraints(totalAmount),
  batchBillPayment: paymentServices.batchBillPayment,
};
