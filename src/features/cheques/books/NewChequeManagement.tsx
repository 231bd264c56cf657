import type { ReactNode } from 'react';
import { BaseScreen } from '#/kit/ui';
import { ChequeMenu } from './ChequeMenu';
import { waysFromNewerMenu } from './ways';

/** The menu for digital cheques. */
export class NewChequeManagement extends BaseScreen {
  private readonly ways = waysFromNewerMenu();

  override render(): ReactNode {
    return <ChequeMenu screen={this} ways={this.ways} />;
  }
}
