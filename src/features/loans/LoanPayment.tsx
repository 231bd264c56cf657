import { createRef, type ReactNode } from 'react';
import { AppConstants } from '#/app/AppConstants';
import { ScreensName } from '#/app/ScreensName';
import { LOAN_REASON } from '#/app/serverConfigDefaults';
import { System } from '#/app/System';
import { i18n } from '#/i18n';
import type { DepositRecord } from '#/models/DepositRecord';
import { IntegratedReceiptTypes } from '#/models/IntegratedReceiptTypes';
import type { PaymentInfo } from '#/models/PaymentInfo';
import type { LoanReceiptInfo } from '#/models/ReceiptInfo';
import { Exceptions } from '#/network/Exceptions';
import { DeviceErrors, ServiceCallError } from '#/network/ServiceCallError';
import { PaymentModal } from '#/security/payment/PaymentModal';
import { BaseComponent } from '#/ui/BaseComponent';
import { ExceptionMessageResolver } from '#/ui/ExceptionMessageResolver';
import { GeneralUtils } from '#/utils/GeneralUtils';
import { LoanUtils } from '#/utils/LoanUtils';
import { Permissions } from '#/utils/permissions/Permissions';
import { PermissionUtils } from '#/utils/PermissionUtils';
import type { TransferPreviewAnswer } from '#/utils/transfer/transferCalls';
import { isUnanswered } from '#/utils/transfer/transferErrors';
import { TransferUtils } from '#/utils/TransferUtils';

export interface LoanOrder {
  /** Number of a loan at this bank, or the IBAN of any, with its "IR". */
  readonly loan: string;
  /** Digits alone. */
  readonly amount: string;
  readonly currency?: string;
  /** The owner as far as the screen knows him by now, else nothing. */
  readonly getOwnerName: () => string | undefined;
}

interface State {
  readonly order?: LoanOrder;
  readonly preview: TransferPreviewAnswer;
}

interface Outcome {
  readonly succeed: (receiptInfo: LoanReceiptInfo) => void;
  readonly fail: (message?: string, key?: string) => void;
}

const { OTP, TRANSACTION_TYPE, TRANSFER, LOAN } = AppConstants;
const { CARD_TO_lOAN_NUMBER, DEPOSIT_TO_lOAN_NUMBER, DEPOSIT_TO_IBAN } = LOAN.LOAN_TRANSFER_TYPE;

const isIban = ({ loan }: LoanOrder): boolean => loan.startsWith('IR');

/**
 * The way of every loan payment from the order to its receipt. Calls hear of their outcome by callbacks, since the
 * network layer makes them again when the customer has had to log in anew.
 */
export class LoanPayment extends BaseComponent<object, State> {
  override state: State = { preview: {} };

  private readonly sheet = createRef<PaymentModal>();
  private isPaying = false;

  start = (order: LoanOrder): void => {
    if (this.isPaying) this.showInfo(i18n.general.pleaseWait);
    else this.setState({ order, preview: {} }, () => this.sheet.current?.show());
  };

  /** Runs when a card or deposit is chosen; the sheet goes on when it resolves. */
  private readonly beforePaymentContinuePromiseCall = (
    sourceType: 'CARD' | 'DEPOSIT',
    deposit?: DepositRecord,
  ): Promise<void> =>
    new Promise((resolve, reject) => {
      const { order } = this.state;
      if (!order) return;
      const keep = (preview: TransferPreviewAnswer) => this.setState({ preview }, resolve);
      const request = { amount: order.amount, loanNumber: order.loan };
      if (sourceType === 'CARD') LoanUtils.loanCardPreview(request, ({ data }) => keep(data), reject);
      else if (!isIban(order)) LoanUtils.loanDepositPreview(request, ({ data }) => keep(data), reject);
      else {
        TransferUtils.loadTransferPreview(
          {
            transferType: TRANSFER.TYPES.DEPOSIT_TO_IBAN_ACH,
            source: deposit?.depositNumber ?? '',
            destination: order.loan,
            amount: order.amount,
          },
          (preview) => {
            if (!this.findOwnerName(order, preview)) this.warnOfUnknownOwner();
            keep(preview);
          },
          reject,
        );
      }
    });

  private findOwnerName(order: LoanOrder, preview = this.state.preview): string {
    return preview.destination?.fullName || order.getOwnerName() || '';
  }

  /** Only tells him: he may know better than the banks. */
  private warnOfUnknownOwner(): void {
    this.showAlert({
      title: i18n.general.alert,
      message: i18n.transfer.continueIfYouAreSure,
      buttons: [{ text: i18n.general.confirm, style: 'warning' }],
    });
  }

  /** Settles with the first word about the payment; a later one, after a new login, still leads to the receipt. */
  private readonly onDoPayment = (paymentInfo: PaymentInfo): Promise<void> => {
    const { order } = this.state;
    if (!order || this.isPaying) return Promise.resolve();
    this.isPaying = true;
    this.sheet.current?.showLoading();
    return new Promise((resolve) => {
      const settle = () => {
        this.isPaying = false;
        this.sheet.current?.hideLoading();
        resolve();
      };
      const outcome: Outcome = {
        succeed: (receiptInfo) => {
          settle();
          this.sheet.current?.hide();
          this.navigateToReceipt(receiptInfo);
        },
        fail: (message, key) => this.recover(order, paymentInfo, message, key, settle),
      };
      if (paymentInfo.paymentSource === 'CARD') this.doCardPayment(order, paymentInfo, outcome);
      else if (isIban(order)) this.doDepositLoanPaymentWithTransfer(order, paymentInfo, outcome);
      else this.doDepositPayment(order, paymentInfo, outcome);
    });
  };

  private doCardPayment(order: LoanOrder, paymentInfo: PaymentInfo, { succeed, fail }: Outcome): void {
    const { pan, pin, cvv2, expireYear, expireMonth, amount, twoPhaseReferenceCode, payId } = paymentInfo;
    LoanUtils.loadCardPay(
      {
        pan,
        pin,
        cvv2,
        expirationDate: expireYear && expireMonth ? `${expireYear}${expireMonth}` : undefined,
        amount,
        loanNumber: order.loan,
        twoPhaseReferenceCode: twoPhaseReferenceCode || undefined,
        payId: payId || undefined,
      },
      ({ data }) =>
        succeed({
          ...data,
          destinationOwnerFullName: order.getOwnerName(),
          loanTransferType: CARD_TO_lOAN_NUMBER,
        }),
      (error) => fail(...explain(error)),
    );
  }

  private doDepositPayment(order: LoanOrder, paymentInfo: PaymentInfo, { succeed, fail }: Outcome): void {
    const { amount, depositNumber = '', constraints } = paymentInfo;
    const loanNumber = order.loan;
    LoanUtils.loadDepositPay(
      { amount, loanNumber, depositNumber, constraints },
      ({ data }) =>
        succeed({
          amount: data.amount,
          currency: data.currency,
          referenceNumber: data.referenceNumber,
          source: { depositNumber },
          destination: { loanNumber },
          destinationOwnerFullName: order.getOwnerName(),
          loanTransferType: DEPOSIT_TO_lOAN_NUMBER,
        }),
      (error) => fail(...explain(error)),
    );
  }

  private doDepositLoanPaymentWithTransfer(
    order: LoanOrder,
    paymentInfo: PaymentInfo,
    { succeed, fail }: Outcome,
  ): void {
    const { depositNumber: source = '' } = paymentInfo;
    const destination = order.loan;
    const ownerName = this.findOwnerName(order);
    const { DIGITAL_SIGNATURE } = TRANSFER.CONSTRAINTS;
    const transfer = this.state.preview.constraints?.includes(DIGITAL_SIGNATURE)
      ? TransferUtils.doTransferWithDigitalSignature
      : TransferUtils.doTransfer;
    transfer(
      {
        transferType: TRANSFER.TYPES.DEPOSIT_TO_IBAN_ACH,
        source,
        destination,
        destinationOwnerFullName: ownerName || i18n.transfer.unknownOwner,
        // The reference code is for transfers to and from cards.
        paymentInfo: { ...paymentInfo },
      },
      ({ amount = order.amount, currency = order.currency, referenceNumber }) =>
        succeed({
          amount,
          currency,
          referenceNumber,
          source,
          destination,
          destinationOwnerFullName: ownerName,
          loanTransferType: DEPOSIT_TO_IBAN,
        }),
      fail,
    );
  }

  /** Leaves the sheet open for another try, unless the money may have moved. */
  private recover(
    order: LoanOrder,
    { twoPhaseReferenceCode }: PaymentInfo,
    message: string | undefined,
    key: string | undefined,
    settle: () => void,
  ): void {
    // The sheet has made room for the login, after which the payment is made by itself.
    if (key === Exceptions.InvalidSessionException) {
      settle();
      return;
    }
    if (key === DeviceErrors.GENERAL_UNKNOWN) {
      settle();
      this.sheet.current?.hide();
      this.showAlert({
        title: i18n.general.alert,
        message,
        buttons: [{ text: i18n.general.confirm, style: 'warning' }],
      });
      return;
    }
    const tell = () => {
      settle();
      this.showError(message);
    };
    if (!twoPhaseReferenceCode) {
      tell();
      return;
    }
    // A reference code is good for one try.
    LoanUtils.loanCardPreview(
      { amount: order.amount, loanNumber: order.loan },
      ({ data }) => this.setState({ preview: data }, tell),
      tell,
    );
  }

  private navigateToReceipt(receiptInfo: LoanReceiptInfo): void {
    GeneralUtils.getCurrentScreen()?.navigateTo({
      screenName: ScreensName.integratedReceipt,
      title: i18n.loan.payLoan,
      isModal: true,
      isLastScreen: true,
      passProps: { receiptType: IntegratedReceiptTypes.LOAN, receiptInfo },
    });
  }

  override render(): ReactNode {
    const { order, preview } = this.state;
    if (!order) return null;
    const { loan, amount, currency } = order;
    const { EPAYMENT_PAY_LOAN_BY_CARD } = Permissions;
    const { DEPOSIT_TO_IBAN_ACH_TRANSFER, DEPOSIT_LOAN_PAYMENT } = TRANSACTION_TYPE;
    const { loanConfigs } = System.getInstance().mivoServerConfigs;
    return (
      <PaymentModal
        ref={this.sheet}
        sourceType={PermissionUtils.userHasPermissions(EPAYMENT_PAY_LOAN_BY_CARD) ? undefined : 'DEPOSIT'}
        otpRequestType={OTP.REQUEST_TYPES.PAYMENT}
        otpDetailType={OTP.PAYMENT_TYPE.PAY_LOAN}
        {...(isIban(order)
          ? {
              transactionType: DEPOSIT_TO_IBAN_ACH_TRANSFER,
              destination: loan,
              destinationName: this.findOwnerName(order),
            }
          : { transactionType: DEPOSIT_LOAN_PAYMENT, loanPayId: loan })}
        predefinedTransferReason={loanConfigs.reason ?? LOAN_REASON}
        amount={amount}
        currency={currency}
        twoPhaseReferenceCode={preview.twoPhaseReferenceCode}
        payIdStatus={preview.payIdStatus}
        constraints={preview.constraints}
        otpChallengeValues={preview.otpChallengeValues}
        beforeContinuePromiseCall={this.beforePaymentContinuePromiseCall}
        onDoPayment={this.onDoPayment}
      />
    );
  }
}

/** What to tell the customer, and the key of the failure. */
function explain(error: unknown): [message?: string, key?: string] {
  if (isUnanswered(error)) {
    return [i18n.transfer.exceptions.general_unknown_transaction, DeviceErrors.GENERAL_UNKNOWN];
  }
  const key = error instanceof ServiceCallError ? error.response.data.error.key : undefined;
  return [ExceptionMessageResolver.getMessage(error), key];
}
