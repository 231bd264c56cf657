import type { ReactNode } from 'react';
import { View } from 'react-native';
import { CustomText } from '#/kit/ui';
import { DateUtils } from '#/kit/utils';
import type { PushRecord } from '#/network/services/notificationServices';
import { themedStyles } from '#/ui/styles/themedStyles';
import { keepOrder } from '#/utils/text/cleanup';
import { DirectionBadge } from './DirectionBadge';

/** A push message with its whole text. */
export const PushMessageView = ({ title, body, creationDate }: Omit<PushRecord, 'id'>): ReactNode => (
  <View style={styles.message}>
    <View style={styles.top}>
      <CustomText kind="heading" fontWeight="bold" style={styles.title}>
        {keepOrder(title)}
      </CustomText>
      <DirectionBadge body={body} />
    </View>
    <CustomText>{keepOrder(body)}</CustomText>
    <CustomText kind="note" quiet>
      {DateUtils.toLocaleDate(creationDate, DateUtils.Formats.fullDate4)}
    </CustomText>
  </View>
);

const styles = themedStyles(() => ({
  message: { gap: 10 },
  top: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  title: { flex: 1 },
}));
