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

/** Width of the icon and the gap beside it. */
const BESIDE = 52;

/** The heading of a loan or credit dossier in a list. */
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
  // The number of a loan or credit dossier is never split over two lines. If it doesn't fit beside its label, the whole
  // number moves to the next line.
  title: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 4 },
}));
