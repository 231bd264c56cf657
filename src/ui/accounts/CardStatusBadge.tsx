import { type ReactNode } from 'react';
import { i18n, textOf } from '#/i18n';
import { Colors } from '#/theme/Colors';
import { Badge } from '../basics/Badge';
import { CardInProgressStatus, CardStatus, CardStatusCause } from './cardViewEnums';

export interface CardStatusBadgeProps {
  readonly status?: string;
  readonly cause?: string;
}

/** What keeps a card from being used, or how far a new one has come. */
export function CardStatusBadge({ status, cause }: CardStatusBadgeProps): ReactNode {
  if (!status || status === CardStatus.OK || status === CardStatus.DISABLE) return null;
  const { info, warning, error } = Colors.notificationAndDialog;
  const badge = (texts: object, key: string, customColor: string) => (
    <Badge text={textOf(texts, key) || key} customColor={customColor} />
  );
  if (Object.hasOwn(CardInProgressStatus, status)) return badge(i18n.cardInProgressStatus, status, info);
  if (status === CardStatus.HOT && cause === CardStatusCause.REPLICATED_CARD) {
    return badge(i18n.cardStatusTypes, 'HOT_REPLICATED', warning);
  }
  return badge(i18n.cardStatusTypes, status, error);
}
