import { type ReactNode } from 'react';
import { View } from 'react-native';
import { CustomerColors } from '#/theme/CustomerColors';
import { CustomText } from '#/ui/CustomText';
import { Icon } from '#/ui/Icon';
import { themedStyles } from '#/ui/themedStyles';
import { Tones } from '#/ui/tones';

export interface TitleWithIconProps {
  readonly title: string;
  readonly iconName: string;
}

export const TitleWithIcon = ({ title, iconName }: TitleWithIconProps): ReactNode => (
  <View style={styles.row}>
    <Icon icon={iconName} size={16} color={CustomerColors.primary} />
    <CustomText style={styles.title}>{title}</CustomText>
  </View>
);

const styles = themedStyles(() => ({
  row: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  title: { flexShrink: 1, fontSize: 12, lineHeight: 20, color: Tones.quiet },
}));
