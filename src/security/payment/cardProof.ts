import type { CardPaymentInfo, PaymentInfo } from '#/models/PaymentInfo';
import { expiryCode } from '#/utils/cards/cardExpiry';
import { CardUtils } from '#/utils/cards/CardUtils';

/** What a payment by card tells the bank of the card. What the customer wasn't asked for is left out. */
export const cardProof = ({ pan, pin, cvv2, ...printed }: CardPaymentInfo) => ({
  pan,
  pin,
  cvv2,
  expirationDate: expiryCode(printed),
});

/** What a payment tells the bank of its source. */
export const sourceProof = (payment: PaymentInfo) =>
  payment.paymentSource === 'CARD'
    ? { paymentSource: payment.paymentSource, ...cardProof(payment) }
    : {
        paymentSource: payment.paymentSource,
        depositNumber: payment.depositNumber,
        constraints: payment.constraints,
      };

/** The source as receipts name it. */
export const sourceOf = (payment: PaymentInfo) => ({
  type: payment.paymentSource,
  value: payment.paymentSource === 'CARD' ? payment.pan : payment.depositNumber,
});

/** Keeps an expiry date that the bank has taken, so that the customer needn't type it next time. */
export function rememberExpiry(payment: PaymentInfo): void {
  if (payment.paymentSource !== 'CARD') return;
  const { pan, expireYear, expireMonth } = payment;
  if (expireYear && expireMonth) CardUtils.updateSavedCardExpireDate(pan, expireYear, expireMonth);
}
