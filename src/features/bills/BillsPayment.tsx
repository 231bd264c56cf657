import { createRef, type ReactNode } from 'react';
import { BaseComponent, Order, PaymentModal, showError } from '#/kit/ui';
import { AppConstants, SessionManager } from '#/kit/utils';
import type { PaymentInfo } from '#/models/PaymentInfo';
import { Apis } from '#/network/Apis';
import { sourceProof } from '#/security/payment/cardProof';
import type { ReceiptContact } from '#/utils/bills/receiptContact';
import { getTotal, type PayableBill } from './billRows';
import { arePaid, findPaid, getOnlyRefused, getProblemText, getReceipt } from './paidBills';

interface BillsOrder {
  readonly bills: readonly PayableBill[];
  readonly constraints: readonly string[] | undefined;
  readonly otpChallengeValues?: { readonly first?: string | number };
  /**
   * True if the list has more than one bill, payable or not. The bank accepts payment for several bills from a deposit
   * only, not from a card.
   */
  readonly isList: boolean;
}

interface Props {
  /** The phone number and email address to which the bank also sends the receipt. */
  readonly getReceiptContact: () => ReceiptContact;
  /** Called for a bill that somebody else has paid while it was on the list. */
  readonly onPaidBefore: (bill: PayableBill) => void;
}

const { OTP, TRANSACTION_TYPE } = AppConstants;

/** Pays several bills in one payment. The receipt shows the outcome of each. */
export class BillsPayment extends BaseComponent<Props, { readonly order?: BillsOrder }> {
  override state: { readonly order?: BillsOrder } = {};

  private readonly sheet = createRef<PaymentModal>();

  start = (order: BillsOrder): void => this.setState({ order }, () => this.sheet.current?.show());

  private readonly write = (paymentInfo: PaymentInfo): Order => {
    const { bills = [] } = this.state.order ?? {};
    const request = { billList: bills, ...this.props.getReceiptContact() };
    const source = sourceProof(paymentInfo);
    const command = Apis.PaymentBillServices.batchBillPayment(
      source.paymentSource === 'CARD'
        ? { ...request, paymentSource: 'CARD', card: { ...source, expDate: source.expirationDate } }
        : { ...request, ...source },
    );
    return new Order(command, {
      trace: { find: (since) => findPaid(bills, paymentInfo, since) },
      findProblem: (answer) => getOnlyRefused(answer)?.problem,
      onDone: (answer) => {
        const refused = getOnlyRefused(answer);
        if (!refused) return;
        showError(getProblemText(refused));
        // The customer has already been told why the payment failed. If this request fails, only the "paid" mark on the
        // bills is missing.
        void arePaid(bills).then(
          (paid) => paid && bills.forEach(this.props.onPaidBefore),
          () => undefined,
        );
      },
      receipt: (answer) => (getOnlyRefused(answer) ? undefined : getReceipt(answer, bills, paymentInfo)),
    });
  };

  override render(): ReactNode {
    const { order } = this.state;
    if (!order) return null;
    const { bills, isList, ...demand } = order;
    return (
      <PaymentModal
        ref={this.sheet}
        otpRequestType={OTP.REQUEST_TYPES.PAYMENT}
        otpDetailType={OTP.PAYMENT_TYPE.PAY_BILL}
        otpDetailValue={bills[0]?.type}
        transactionType={TRANSACTION_TYPE.DEPOSIT_BATCH_BILL_PAYMENT}
        billList={bills}
        {...demand}
        amount={getTotal(bills)}
        currency={bills.findLast(({ currency }) => currency)?.currency}
        sourceType={isList && SessionManager.isLogin() ? 'DEPOSIT' : undefined}
        onDoPayment={this.write}
      />
    );
  }
}
