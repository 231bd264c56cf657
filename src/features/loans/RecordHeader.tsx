import type { ReactNode } from 'react';
import { View } from 'react-native';
import { CustomText, IconBox } from '#/kit/ui';
import { Constants } from '#/theme/Constants';
import { wholeNumber } from '#/ui/styles/fittingSize';
import { themedStyles } from '#/ui/styles/themedStyles';

interface Props {
  readonly icon: string;
  readonly title: string;
  readonly number: string;
  readonly text: string;
}

/** The icon with its gap. */
const BESIDE = 52;

/** Which loan or dossier a card is about. */
export const RecordHeader = ({ icon, title, number, text }: Props): ReactNode => (
  <View style={styles.header}>
    <IconBox icon={icon} />
    <View style={styles.texts}>
      <View style={styles.title}>
        <CustomText fontWeight="bold">{`${title}:`}</CustomText>
        <CustomText number fontWeight="bold" style={wholeNumber(number, 14, BESIDE)}>
          {Constants.LTR_CHAR + number}
        </CustomText>
      </View>
      <CustomText kind="note" quiet>
        {text}
      </CustomText>
    </View>
  </View>
);

const styles = themedStyles(() => ({
  header: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  texts: { flex: 1 },
  // The number stands whole, under its word if it must.
  title: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 4 },
}));
