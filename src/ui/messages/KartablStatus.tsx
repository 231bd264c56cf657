import type { ReactNode } from 'react';
import { Colors } from '#/theme/Colors';
import { nameKartablStatus } from '#/utils/kartabl/kartablNames';
import { Badge } from '../basics/Badge';

/** The status of an operation in the inbox (Kartabl). Nothing is shown for a status that the app doesn't know. */
export function KartablStatus({ status = '' }: { readonly status?: string }): ReactNode {
  const text = nameKartablStatus(status);
  return text ? <Badge customColor={Colors.kartabl.status[status]} text={text} /> : null;
}
