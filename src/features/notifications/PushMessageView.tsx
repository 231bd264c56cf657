import type { ReactNode } from 'react';
import { View } from 'react-native';
import { CustomText } from '#/kit/ui';
import { DateUtils } from '#/kit/utils';
import type { PushRecord } from '#/network/services/notificationServices';
import { themedStyles } from '#/ui/styles/themedStyles';
import { cleanName, DIRECTION_MARKS } from '#/utils/text/cleanup';
import { DirectionBadge } from './DirectionBadge';

/** A message with every word of it. */
export const PushMessageView = ({ title, body, creationDate }: Omit<PushRecord, 'id'>): ReactNode => (
  <View style={styles.message}>
    <View style={styles.top}>
      <CustomText kind="heading" fontWeight="bold" style={styles.title}>
        {cleanName(title)}
      </CustomText>
      <DirectionBadge body={body} />
    </View>
    {/* The bank's lines stay; names and purposes in them are those of others. */}
    <CustomText>{body?.replace(DIRECTION_MARKS, '')}</CustomText>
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
