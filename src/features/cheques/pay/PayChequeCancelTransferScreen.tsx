import type { ReactNode } from 'react';
import { i18n } from '#/i18n';
import { BaseScreen } from '#/kit/ui';
import type { ChequeRecord } from '#/network/apis/DigitalChequeApi';
import { rejectTransfer } from '../shared/chequeOrders';
import { ChequePage } from '../shared/ChequePage';

/** Stops the transfer of a cheque that another holder has begun. */
export class PayChequeCancelTransferScreen extends BaseScreen<{ readonly cheque: ChequeRecord }> {
  override render(): ReactNode {
    const { cheque } = this.props;
    const { cancelTransfer, preview } = i18n.payCheque.screens;
    const { rejectTransfer: title, exceptions } = cancelTransfer;
    return (
      <ChequePage
        screen={this}
        cheque={cheque}
        hint={preview.denyTransferConfirmationText}
        additions={{
          // The bank demands a description, and not everybody who passes a cheque on has entered one.
          description: cheque.description ? undefined : { missing: exceptions.invalidDescription },
          signers: true,
        }}
        actions={[{ title, isRefusal: true, write: (...answer) => rejectTransfer(cheque, ...answer) }]}
      />
    );
  }
}
