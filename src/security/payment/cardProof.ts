import type { CardPaymentInfo, PaymentInfo } from '#/models/PaymentInfo';
import { expiryCode } from '#/utils/cards/cardExpiry';
import { CardUtils } from '#/utils/cards/CardUtils';

/** The card's details for a payment request. Details that the customer wasn't asked for are left out. */
export const cardProof = ({ pan, pin, cvv2, ...printed }: CardPaymentInfo) => ({
  pan,
  pin,
  cvv2,
  expirationDate: expiryCode(printed),
});

/** The details of the card or deposit for a payment request. */
export const sourceProof = (payment: PaymentInfo) =>
  payment.paymentSource === 'CARD'
    ? { paymentSource: payment.paymentSource, ...cardProof(payment) }
    : {
        paymentSource: payment.paymentSource,
        depositNumber: payment.depositNumber,
        constraints: payment.constraints,
      };

/** The card or deposit as receipts show it. */
export const sourceOf = (payment: PaymentInfo) => ({
  type: payment.paymentSource,
  value: payment.paymentSource === 'CARD' ? payment.pan : payment.depositNumber,
});

/** Stores the card's expiry date after the bank has accepted it, so that the customer needn't type it next time. */
export function rememberExpiry(payment: PaymentInfo): void {
  if (payment.paymentSource !== 'CARD') return;
  const { pan, expireYear, expireMonth } = payment;
  if (expireYear && expireMonth) CardUtils.updateSavedCardExpireDate(pan, expireYear, expireMonth);
}
