import type { ReactNode } from 'react';
import { i18n, textOf } from '#/i18n';
import { Colors } from '#/theme/Colors';
import { RowDetailItemComponent } from '../lists/RowDetailItemComponent';

export const nameChequeStatus = (status?: string): string | undefined =>
  status && (textOf(i18n.cheque.sheetStatus, status) || status);

/** The status of a cheque at the bank. Nothing is shown if the bank has sent none. */
export function ChequeStatusRow({ status }: { readonly status?: string }): ReactNode {
  if (!status) return null;
  return (
    <RowDetailItemComponent
      type="BADGE"
      title={i18n.payCheque.chequeStatusTitle}
      text={nameChequeStatus(status) ?? ''}
      color={Colors.chequeSheetStatusColor[status]?.main}
      maxLength={60}
      spaceBetween
    />
  );
}
