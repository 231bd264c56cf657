import type { ReactNode } from 'react';
import type { KartablItem } from '#/models/KartablItem';
import { Icons } from '#/theme/Icons';
import { nameKartablService } from '#/utils/kartabl';
import { StringUtils } from '#/utils/text/StringUtils';
import type { RowPlace } from '../lists/toEntries';
import { KartablStatus } from './KartablStatus';
import { MessageRow, MessageText } from './MessageRow';

interface Props {
  readonly item: KartablItem;
  readonly place: RowPlace;
  /** Unset where it leads nowhere. */
  readonly onPress?: () => void;
  /** Below the amount. */
  readonly children?: string;
}

/** An operation that several people approve, under its day. */
export const KartablRow = ({ item, place, onPress, children }: Props): ReactNode => {
  const { serviceName, status, amount, currency, creationDate, userViewed } = item;
  return (
    <MessageRow
      place={place}
      onPress={onPress}
      icon={Icons.menuIcons.kartabl.V3}
      title={nameKartablService(serviceName)}
      time={creationDate}
      isNew={!userViewed}
      badge={<KartablStatus status={status} />}
    >
      <MessageText>
        {amount === undefined ? '' : StringUtils.formatAmountWithCurrency(amount, currency)}
      </MessageText>
      {children !== undefined && <MessageText>{children}</MessageText>}
    </MessageRow>
  );
};
