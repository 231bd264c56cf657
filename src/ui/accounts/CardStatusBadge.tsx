import { type ReactNode } from 'react';
import { i18n, textOf } from '#/i18n';
import { Colors } from '#/theme/Colors';
import { Badge } from '../basics/Badge';
import { fitName } from '../styles/fittingSize';
import { CardInProgressStatus, CardStatus, CardStatusCause } from './cardViewEnums';
import { FACE_ROOM } from './SliderStyles';

const WORD_SIZE = 12;
/** Width for the text, beside the bank's name. The card has room for two lines only at the normal font size. */
const WORD_WIDTH = FACE_ROOM - 145;

export interface CardStatusBadgeProps {
  readonly status?: string;
  readonly cause?: string;
}

/** A badge that tells why a card can't be used, or how far a new card has come. */
export function CardStatusBadge({ status, cause }: CardStatusBadgeProps): ReactNode {
  if (!status || status === CardStatus.OK || status === CardStatus.DISABLE) return null;
  const { info, warning, error } = Colors.notificationAndDialog;
  const badge = (texts: object, key: string, customColor: string) => {
    const text = textOf(texts, key) || key;
    const { most, isBroken } = fitName(text, WORD_WIDTH, WORD_SIZE, WORD_SIZE);
    return <Badge text={text} customColor={customColor} growth={isBroken ? 1 : most} />;
  };
  if (Object.hasOwn(CardInProgressStatus, status)) return badge(i18n.cardInProgressStatus, status, info);
  if (status === CardStatus.HOT && cause === CardStatusCause.REPLICATED_CARD) {
    return badge(i18n.cardStatusTypes, 'HOT_REPLICATED', warning);
  }
  return badge(i18n.cardStatusTypes, status, error);
}
