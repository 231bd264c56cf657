import { createRef, type ReactNode } from 'react';
import { i18n } from '#/i18n';
import { BaseComponent, Order, PaymentModal } from '#/kit/ui';
import { AccountUtils, AppConstants, Services } from '#/kit/utils';
import { IntegratedReceiptTypes } from '#/models/IntegratedReceiptTypes';
import type { PaymentInfo } from '#/models/PaymentInfo';
import type { Purchase } from '#/network/services/paymentServices';
import { sourceOf, sourceProof } from '#/security/payment/cardProof';
import { fillGaps } from '#/utils/fillGaps';

interface TopUpOrder extends Purchase {
  /** The phone number as the customer has typed it. */
  readonly simNumber: string;
  /** The name of the phone number's owner, if the customer has chosen a contact. */
  readonly owner?: string;
}

const { OTP, TRANSACTION_TYPE } = AppConstants;

/** Pays for a top-up that the customer has confirmed. */
export class TopUpPayment extends BaseComponent<object, { readonly order?: TopUpOrder }> {
  override state: { readonly order?: TopUpOrder } = {};

  private readonly sheet = createRef<PaymentModal>();

  start = (order: TopUpOrder): void => this.setState({ order }, () => this.sheet.current?.show());

  private readonly write = (paymentInfo: PaymentInfo): Order | undefined => {
    const { order } = this.state;
    if (!order) return undefined;
    const { simNumber, operator, amount, appliedAmount, currency } = order;
    const command = Services.topUpPayment({
      ...sourceProof(paymentInfo),
      mobileNumber: simNumber,
      amount: String(amount),
    });
    return new Order(command, {
      receipt: (answer) => {
        const source = sourceOf(paymentInfo);
        const owner = AccountUtils.getOwnerName(source.type, source.value);
        return {
          title: i18n.topUp.topUpReceiptScreen,
          receiptType: IntegratedReceiptTypes.TOP_UP,
          receiptInfo: {
            ...fillGaps(answer, { operator, amount, appliedAmount, currency }),
            paymentSource: { ...source, owner },
            simNumber,
          },
        };
      },
    });
  };

  override render(): ReactNode {
    const { order } = this.state;
    if (!order) return null;
    return (
      <PaymentModal
        ref={this.sheet}
        otpRequestType={OTP.REQUEST_TYPES.PAYMENT}
        otpDetailType={OTP.PAYMENT_TYPE.TOP_UP_MOBILE}
        otpDetailValue={order.simNumber}
        transactionType={TRANSACTION_TYPE.DEPOSIT_TOPUP_PAYMENT}
        mobileNumber={order.simNumber}
        destinationName={order.owner}
        constraints={order.constraints}
        amount={order.appliedAmount}
        currency={order.currency}
        onDoPayment={this.write}
      />
    );
  }
}
