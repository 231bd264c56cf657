import { createRef, type ReactNode } from 'react';
import { ReceiptBodyView } from '#/features/receipt/ReceiptBodyView';
import { i18n } from '#/i18n';
import { BaseComponent, CustomShare } from '#/kit/ui';
import { IntegratedReceiptTypes } from '#/models/IntegratedReceiptTypes';
import type { TransferReceiptInfo } from '#/models/ReceiptInfo';
import { generateTextMessage } from './shareTransfer';

interface Props {
  /** True if the payment belongs to a schedule. */
  readonly isAutomateTransfer: boolean;
}

interface State {
  readonly receipt?: TransferReceiptInfo;
}

/** Lets the customer share the receipt of one payment as a picture or a text. */
export class TransferShare extends BaseComponent<Props, State> {
  override state: State = {};

  private readonly share = createRef<CustomShare>();

  show = (receipt: TransferReceiptInfo): void => this.setState({ receipt }, this.share.current?.show);

  override render(): ReactNode {
    const { receipt } = this.state;
    return (
      <CustomShare
        ref={this.share}
        imageContent={() =>
          receipt && (
            <ReceiptBodyView
              receiptType={IntegratedReceiptTypes.TRANSFER}
              receiptInfo={receipt}
              isAutomateTransfer={this.props.isAutomateTransfer}
              title={i18n.transfer.automateTransfer.title}
              isShare
            />
          )
        }
        textContent={() => (receipt ? generateTextMessage(receipt) : '')}
      />
    );
  }
}
