import type { ReactNode } from 'react';
import { BaseScreen } from '#/kit/ui';
import { Cheque } from '#/models/Cheque';
import { ChequeMenu } from './ChequeMenu';
import { waysFromNewerMenu } from './ways';

/** Digital cheques. */
export class NewChequeManagement extends BaseScreen {
  private readonly ways = waysFromNewerMenu();

  /** Whatever the customer did with a cheque is over. */
  override onShow(): void {
    Cheque.getInstance().previewChequeInformation = undefined;
  }

  override render(): ReactNode {
    return <ChequeMenu screen={this} ways={this.ways} />;
  }
}
