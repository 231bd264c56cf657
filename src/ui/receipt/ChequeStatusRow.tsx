import type { ReactNode } from 'react';
import { i18n, textOf } from '#/i18n';
import { Colors } from '#/theme/Colors';
import { RowDetailItemComponent } from '../lists/RowDetailItemComponent';

/** What the bank has made of a cheque; nothing when it hasn't said. */
export function ChequeStatusRow({ status }: { readonly status?: string }): ReactNode {
  if (!status) return null;
  return (
    <RowDetailItemComponent
      type="BADGE"
      title={i18n.payCheque.chequeStatusTitle}
      text={textOf(i18n.cheque.sheetStatus, status) || status}
      color={Colors.chequeSheetStatusColor[status]?.main}
      maxLength={60}
      spaceBetween
    />
  );
}
