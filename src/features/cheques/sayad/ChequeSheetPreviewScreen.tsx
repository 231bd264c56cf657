import type { ReactNode } from 'react';
import { BaseScreen } from '#/kit/ui';
import type { ReceivedCheque } from '#/network/apis/DigitalChequeApi';
import { awaitsAnswer } from '../shared/awaitsAnswer';
import { ChequePage } from '../shared/ChequePage';
import { listOperations } from './listOperations';

interface Props {
  readonly cheque: ReceivedCheque;
}

/** Shows a received cheque, and everything that can be done with it. */
export class ChequeSheetPreviewScreen extends BaseScreen<Props> {
  private readonly actions = listOperations(this, this.props.cheque);

  override render(): ReactNode {
    const { cheque } = this.props;
    return (
      <ChequePage
        screen={this}
        // The same status as in the list
        cheque={{ ...cheque, chequeStatus: cheque.status }}
        actions={this.actions}
        additions={awaitsAnswer(cheque) ? { description: 'optional', agent: true } : undefined}
      />
    );
  }
}
