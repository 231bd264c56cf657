import { type ReactNode } from 'react';
import { View } from 'react-native';
import { CustomText, Icon } from '#/kit/ui';
import { themedStyles } from '#/ui/styles/themedStyles';
import { Tones } from '#/ui/styles/tones';

interface MenuHeaderProps {
  readonly label: string;
  readonly icon: string;
}

export const MenuHeader = ({ label, icon }: MenuHeaderProps): ReactNode => (
  <View style={styles.row}>
    <Icon icon={icon} size={20} color={Tones.quiet} />
    <CustomText kind="note" quiet accessibilityRole="header">
      {label}
    </CustomText>
    <View style={styles.line} />
  </View>
);

const styles = themedStyles(() => ({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8, marginBottom: 15 },
  line: { flex: 1, height: 1, backgroundColor: Tones.hairline },
}));
