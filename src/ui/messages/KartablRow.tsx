import type { ReactNode } from 'react';
import type { KartablItem } from '#/models/KartablItem';
import { Colors } from '#/theme/Colors';
import { Icons } from '#/theme/Icons';
import { nameKartablService } from '#/utils/kartabl/kartablNames';
import { StringUtils } from '#/utils/text/StringUtils';
import { lengthOf } from '../styles/fittingSize';
import { CustomText } from '../basics/CustomText';
import type { RowPlace } from '../lists/toEntries';
import { KartablStatus } from './KartablStatus';
import { themedStyles } from '../styles/themedStyles';
import { MessageRow, MessageText } from './MessageRow';

interface Props {
  readonly item: KartablItem;
  readonly place: RowPlace;
  /** Undefined if there is nothing to open. */
  readonly onPress?: () => void;
  /** Text below the amount. */
  readonly children?: string;
}

const AMOUNT_SIZE = 14;

/** A row in the inbox (Kartabl): an operation that several people have to approve. */
export const KartablRow = ({ item, place, onPress, children }: Props): ReactNode => {
  const { serviceName, status, amount, currency, creationDate, userViewed } = item;
  const sum = amount === undefined ? '' : StringUtils.separateNumberWithCommas(amount);
  const currencyName = ` ${StringUtils.getCurrencyName(currency)}`;
  return (
    <MessageRow
      place={place}
      onPress={onPress}
      icon={Icons.menuIcons.kartabl.V3}
      title={nameKartablService(serviceName)}
      time={creationDate}
      isNew={!userViewed}
      badge={<KartablStatus status={status} />}
      contentWidth={sum ? lengthOf(sum + currencyName) * AMOUNT_SIZE : undefined}
    >
      {sum !== '' && (
        <MessageText>
          <CustomText fontWeight="bold" style={styles.amount}>
            {sum}
          </CustomText>
          {currencyName}
        </MessageText>
      )}
      {children !== undefined && <MessageText>{children}</MessageText>}
    </MessageRow>
  );
};

const styles = themedStyles(() => ({ amount: { fontSize: AMOUNT_SIZE, color: Colors.textDark } }));
