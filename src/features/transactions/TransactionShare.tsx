import { createRef, type ReactNode } from 'react';
import { BaseComponent, CustomShare } from '#/kit/ui';
import { generateTextMessage } from './generateTextMessage';
import { type SharedTransaction } from './shareDetails';
import { TransactionShareItem } from './TransactionShareItem';

/** Lets the customer share a transaction as a picture or a text. */
export class TransactionShare extends BaseComponent<SharedTransaction> {
  private readonly share = createRef<CustomShare>();

  onShareButtonClick = (): void => this.share.current?.show();

  override render(): ReactNode {
    return (
      <CustomShare
        ref={this.share}
        imageContent={() => <TransactionShareItem {...this.props} />}
        textContent={() => generateTextMessage(this.props)}
      />
    );
  }
}
