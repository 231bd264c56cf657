import type { ReactNode } from 'react';
import type { TransferReason } from '#/models/Transfer';
import { Colors } from '#/theme/Colors';
import { BaseComponent } from '#/ui/BaseComponent';
import type { ModalSheet } from '#/ui/overlays/overlayConfigs';
import { PaymentModalHeader } from '#/ui/overlays/PaymentModalHeader';
import type { CommentInfo, PaymentModalProps } from './PaymentModalProps';

/** The sheet in which the customer confirms a payment. Its owner sends the payment and closes the sheet. */
export class PaymentModal extends BaseComponent<PaymentModalProps> {
  private sheet?: ModalSheet;

  show = (): void => {
    this.showModal({
      backgroundColor: Colors.screenBackgroundColor,
      customHeader: (sheet) => {
        this.sheet = sheet;
        return <PaymentModalHeader />;
      },
      onClose: () => (this.sheet = undefined),
    });
  };

  hide = (): void => this.sheet?.close();

  showLoading = (): void => this.sheet?.showLoading();

  hideLoading = (): void => this.sheet?.hideLoading();

  /** Draws the sheet again with the properties that its owner gives now. */
  updateModalInnerView = (): void => this.sheet?.updateInnerView();

  /** The bank wants to know the reason of a transfer between deposits. */
  showReasonsView = (_reasons: readonly TransferReason[], _commentInfo?: CommentInfo): void =>
    this.sheet?.updateInnerView();

  override render(): ReactNode {
    return null;
  }
}
