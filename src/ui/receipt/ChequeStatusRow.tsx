import type { ReactNode } from 'react';
import { i18n, textOf } from '#/i18n';
import type { ChequeReceiptInfo } from '#/models/ReceiptInfo';
import { Colors } from '#/theme/Colors';
import { RowDetailItemComponent } from '../lists/RowDetailItemComponent';

/** Those who receive cheques know some statuses by other names than those who write them. */
export function nameChequeStatus(status: string | undefined, isReceived = false): string | undefined {
  const { sheetStatus, receivedSheetStatus } = i18n.cheque;
  const names = isReceived ? { ...sheetStatus, ...receivedSheetStatus } : sheetStatus;
  return status && (textOf(names, status) || status);
}

interface Props {
  readonly cheque: Pick<ChequeReceiptInfo, 'chequeStatus' | 'isReceived'>;
}

/** The status of a cheque at the bank. Nothing is shown if the bank has sent none. */
export function ChequeStatusRow({ cheque: { chequeStatus: status, isReceived } }: Props): ReactNode {
  if (!status) return null;
  return (
    <RowDetailItemComponent
      type="BADGE"
      title={i18n.payCheque.chequeStatusTitle}
      text={nameChequeStatus(status, isReceived) ?? ''}
      color={Colors.chequeSheetStatusColor[status]?.main}
      maxLength={60}
      spaceBetween
    />
  );
}
