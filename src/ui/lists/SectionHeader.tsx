import type { ReactNode } from 'react';
import { View } from 'react-native';
import { Colors } from '#/theme/Colors';
import { CustomText } from '../basics/CustomText';
import { DashView } from '../basics/DashView';
import { themedStyles } from '../styles/themedStyles';
import { Tones } from '../styles/tones';

/** Stands above the rows of a day, a letter or a kind, and stays in sight while they scroll by. */
export const SectionHeader = ({ title }: { readonly title: string }): ReactNode => (
  <View style={styles.header}>
    <CustomText kind="note" quiet accessibilityRole="header">
      {title}
    </CustomText>
    <DashView borderStyle="solid" color={Tones.hairline} />
  </View>
);

const styles = themedStyles(() => ({
  header: {
    minHeight: 40,
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: 15,
    backgroundColor: Colors.screenBackgroundColor,
  },
}));
