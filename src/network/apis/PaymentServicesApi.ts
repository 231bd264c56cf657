import type { PaidService } from '#/models/PaidService';
import { api, command } from '../ApiManager';
import { ApiMapping } from '../ApiMapping';
import type { Fields } from '../fields';

const { paymentServices } = ApiMapping;

type Service = 'paymentServiceId' | 'inputParameters?' | 'email?' | 'mobile?';

/** Payment services of other organisations. */
export const PaymentServicesApi = {
  list: api<unknown[]>(paymentServices.list).record(),
  preview: api<object>(paymentServices.preview).record<Fields<'paymentServiceId' | 'inputParameters?'>>(),
  cardPay: command<PaidService>('pays', paymentServices.cardPay).record<
    Fields<Service | 'pan' | 'pin' | 'cvv2?' | 'expirationDate?'>
  >(),
  depositPay: command<PaidService>('pays', paymentServices.depositPay).record<
    Fields<Service | 'depositNumber' | 'constraints?'>
  >(),
};
