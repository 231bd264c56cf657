import type { ReactNode } from 'react';
import { View } from 'react-native';
import { i18n } from '#/i18n';
import { Badge, CustomText, IconBox, ListRowContainer } from '#/kit/ui';
import { DateUtils, StringUtils } from '#/kit/utils';
import type { MediaGroup } from '#/network/services/notificationServices';
import { Icons } from '#/theme/Icons';
import { SharedLine } from '#/ui/styles/sharedLine';
import { themedStyles } from '#/ui/styles/themedStyles';

interface Props {
  readonly group: MediaGroup;
  readonly isCurrent: boolean;
  readonly onPress: () => void;
}

const ICONS = {
  EMAIL: Icons.generalMediumV3.bankMessages,
  FAX: Icons.map.fax,
  IM: Icons.generalMediumV3.notification,
  IVR: Icons.map.phone,
  SMS: Icons.generalMediumV3.mobile,
} as const;

function describeCommission({ commission }: MediaGroup, isCurrent: boolean): string {
  const { withoutCommission, commissionPaid } = i18n.notificationCenter;
  if (commission === undefined) return withoutCommission;
  return isCurrent || Number(commission) === 0
    ? commissionPaid
    : StringUtils.formatAmountWithCurrency(commission);
}

export function MediaGroupItem({ group, isCurrent, onPress }: Props): ReactNode {
  const { title, mediaType, mediaExpireDate } = group;
  const { activeUntil, unlimitedMedia } = i18n.notificationCenter;
  const day = DateUtils.toLocaleDate(mediaExpireDate, DateUtils.Formats.simpleDate8);
  return (
    <ListRowContainer active={isCurrent} onPress={onPress}>
      <View style={styles.row}>
        <IconBox icon={ICONS[mediaType]} />
        <View style={styles.line}>
          <View style={styles.texts}>
            <CustomText fontWeight="bold">{title}</CustomText>
            <CustomText kind="note" quiet>
              {day ? `${activeUntil} ${day}` : unlimitedMedia}
            </CustomText>
            <CustomText kind="note" quiet>
              {describeCommission(group, isCurrent)}
            </CustomText>
          </View>
          {isCurrent && <Badge type="success" text={i18n.login.active} />}
        </View>
      </View>
    </ListRowContainer>
  );
}

const styles = themedStyles(() => ({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  line: { flex: 1, ...SharedLine.line },
  texts: SharedLine.text,
}));
