import { paymentServices, type ServicePayment } from '../services/paymentServices';

type Payment<Source> = Omit<Extract<ServicePayment, { readonly paymentSource: Source }>, 'paymentSource'>;

/** Payment services of other organisations. */
export const PaymentServicesApi = {
  list: paymentServices.getPaymentServices,
  preview: paymentServices.getPaymentPreview,
  cardPay: (params: Payment<'CARD'>) =>
    paymentServices.paymentServicesPayment({ ...params, paymentSource: 'CARD' }),
  depositPay: (params: Payment<'DEPOSIT'>) =>
    paymentServices.paymentServicesPayment({ ...params, paymentSource: 'DEPOSIT' }),
};
