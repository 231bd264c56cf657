import type { ReactNode } from 'react';
import { i18n } from '#/i18n';
import { Colors } from '#/theme/Colors';
import { RowDetailItemComponent } from '../lists/RowDetailItemComponent';

/** What the bank has made of a cheque; nothing when it hasn't said. */
export function ChequeStatusRow({ status }: { readonly status?: string }): ReactNode {
  if (!status) return null;
  const texts: Readonly<Record<string, string | undefined>> = i18n.cheque.sheetStatus;
  return (
    <RowDetailItemComponent
      type="BADGE"
      title={i18n.payCheque.chequeStatusTitle}
      text={texts[status] ?? status}
      color={Colors.chequeSheetStatusColor[status]?.main}
      maxLength={60}
      spaceBetween
    />
  );
}
