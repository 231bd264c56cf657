import type { ReactNode } from 'react';
import { BaseScreen } from '#/kit/ui';
import { ChequePage, type ChequePageProps } from '../shared/ChequePage';

/**
 * Shows a cheque before the customer accepts or refuses it, passes it on or writes it. The previous screen has already
 * loaded the cheque.
 */
export class ChequeInformationScreen extends BaseScreen<ChequePageProps> {
  override render(): ReactNode {
    return <ChequePage screen={this} {...this.props} />;
  }
}
