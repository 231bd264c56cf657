import type { ReactNode } from 'react';
import { BaseScreen } from '#/kit/ui';
import { ChequeMenu } from './ChequeMenu';
import { waysFromOlderMenu } from './ways';

/** The menu for paper cheques. */
export class ChequeManagementMenu extends BaseScreen {
  private readonly ways = waysFromOlderMenu();

  override render(): ReactNode {
    return <ChequeMenu screen={this} ways={this.ways} />;
  }
}
