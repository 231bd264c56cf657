import type { ReactNode } from 'react';
import { View } from 'react-native';
import { CustomText } from '#/kit/ui';
import { CustomerColors } from '#/theme/CustomerColors';
import { themedStyles } from '#/ui/styles/themedStyles';
import { Tones } from '#/ui/styles/tones';

/** A title, followed by a line that fills the rest of the row. */
export function SectionHeading({ title }: { readonly title: string }): ReactNode {
  return (
    <View style={styles.row}>
      <CustomText kind="note" resizable={false} fontWeight="bold" style={styles.title}>
        {title}
      </CustomText>
      <View style={styles.line} />
    </View>
  );
}

const styles = themedStyles(() => ({
  row: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  title: { color: CustomerColors.primaryShade },
  line: { flex: 1, height: 1, backgroundColor: Tones.hairline },
}));
