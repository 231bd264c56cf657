import { type ReactNode } from 'react';
import { View } from 'react-native';
import { CustomText, Icon } from '#/kit/ui';
import { CustomerColors } from '#/theme/CustomerColors';
import { themedStyles } from '#/ui/styles/themedStyles';

interface TitleWithIconProps {
  readonly title: string;
  readonly iconName: string;
}

export const TitleWithIcon = ({ title, iconName }: TitleWithIconProps): ReactNode => (
  <View style={styles.row}>
    <Icon icon={iconName} size={16} color={CustomerColors.primary} />
    <CustomText kind="caption" quiet style={styles.title}>
      {title}
    </CustomText>
  </View>
);

const styles = themedStyles(() => ({
  row: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  title: { flexShrink: 1 },
}));
