import type { ReactNode } from 'react';
import { View } from 'react-native';
import { CustomText, IconBox } from '#/kit/ui';
import { FittingNumber } from '#/ui/accounts/FittingNumber';
import { themedStyles } from '#/ui/styles/themedStyles';

interface Props {
  readonly icon: string;
  readonly title: string;
  readonly text: string;
}

/** Which loan or dossier a card is about. */
export const RecordHeader = ({ icon, title, text }: Props): ReactNode => (
  <View style={styles.header}>
    <IconBox icon={icon} />
    <View style={styles.texts}>
      <FittingNumber fontWeight="bold">{title}</FittingNumber>
      <CustomText kind="note" quiet>
        {text}
      </CustomText>
    </View>
  </View>
);

const styles = themedStyles(() => ({
  header: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  texts: { flex: 1 },
}));
