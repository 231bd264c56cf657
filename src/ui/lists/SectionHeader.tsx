import type { ReactNode } from 'react';
import { View } from 'react-native';
import { Colors } from '#/theme/Colors';
import { CustomText } from '../basics/CustomText';
import { themedStyles } from '../styles/themedStyles';
import { Tones } from '../styles/tones';

/** The heading above a group of rows, such as a day or a letter. It stays visible while they scroll. */
export const SectionHeader = ({ title }: { readonly title: string }): ReactNode => (
  <View style={styles.header}>
    <CustomText kind="note" quiet accessibilityRole="header">
      {title}
    </CustomText>
    <View aria-hidden style={styles.line} />
  </View>
);

const styles = themedStyles(() => ({
  header: {
    minHeight: 40,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 15,
    backgroundColor: Colors.screenBackgroundColor,
  },
  line: { flex: 1, height: 1, backgroundColor: Tones.hairline },
}));
