import type { ReactNode } from 'react';
import type { IntegratedReceiptProps } from '#/models/ReceiptInfo';
import { BaseScreen } from '#/ui/BaseScreen';
import { ScreenView } from '#/ui/ScreenView';

/** The last screen of every flow that moved money or changed an account: what was done, to keep and to share. */
export class IntegratedReceipt extends BaseScreen<IntegratedReceiptProps> {
  override render(): ReactNode {
    return <ScreenView title="" />;
  }
}
