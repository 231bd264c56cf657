import type { ReactNode } from 'react';
import { BaseScreen } from '#/kit/ui';
import { ChequePage, type ChequePageProps } from '../shared/ChequePage';

/** A cheque before it is answered, passed on or written, with what the last page has told. */
export class ChequeInformationScreen extends BaseScreen<ChequePageProps> {
  override render(): ReactNode {
    return <ChequePage screen={this} {...this.props} />;
  }
}
