import { Component, type ReactNode } from 'react';
import { i18n } from '#/i18n';
import type { SmsPackageRow } from '#/models/ReceiptInfo';
import { ViewUtils } from '#/ui/receipt/ViewUtils';
import type { ReceiptBodyHandle } from '../ReceiptBodyHandle';
import { leftToRight } from './accounts';

/** The rows of an SMS package's receipt have no keys, so they are recognised by their titles. */
export class SmartKestroReceipt
  extends Component<{ readonly receiptInfo: readonly SmsPackageRow[] }>
  implements ReceiptBodyHandle
{
  getTextMessageCustomFields = (): string => {
    const { deposit } = i18n.notificationCenter.smartKestro.packageDetailKey;
    return this.props.receiptInfo
      .map(({ title, value }) => `${title}: ${title === deposit ? leftToRight(value) : value}\n`)
      .join('');
  };

  override render(): ReactNode {
    const { description } = i18n.notificationCenter.smartKestro.packageDetailKey;
    return ViewUtils.getSection(
      this.props.receiptInfo
        .filter(({ title }) => title !== description)
        .map(({ title, value }) => ({ label: title, value })),
    );
  }
}
