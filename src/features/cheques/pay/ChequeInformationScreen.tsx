import type { ReactNode } from 'react';
import { BaseScreen } from '#/kit/ui';
import { ChequePage, type ChequePageProps } from '../shared/ChequePage';

/** Shows a cheque before the customer answers it, passes it on or writes it. The screen before has loaded it. */
export class ChequeInformationScreen extends BaseScreen<ChequePageProps> {
  override render(): ReactNode {
    return <ChequePage screen={this} {...this.props} />;
  }
}
