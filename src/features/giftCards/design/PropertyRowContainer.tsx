import type { ReactNode } from 'react';
import { View } from 'react-native';
import { CustomText } from '#/kit/ui';
import { Colors } from '#/theme/Colors';
import { wholeNumber } from '#/ui/styles/fittingSize';
import { TEXT_END } from '#/ui/styles/textEnd';
import { themedStyles } from '#/ui/styles/themedStyles';

/** The width that the margins of the gift card take. */
const CARD_EDGES = 45;

interface Props {
  readonly item: { readonly key: string; readonly value?: string };
  readonly lightKeyColor?: boolean;
  readonly boldValue?: boolean;
  /** Text colour on a gift card, whose light or dark look doesn't depend on the app's. */
  readonly color?: string;
}

/** A row with a label and its value. Renders nothing if there is no value. */
export function PropertyRowContainer({
  item: { key, value },
  lightKeyColor = false,
  boldValue = false,
  color = lightKeyColor ? Colors.textDark : Colors.textBlack,
}: Props): ReactNode {
  if (!value) return null;
  return (
    <View style={styles.row}>
      <CustomText kind="note" style={{ color }}>
        {key}
      </CustomText>
      <CustomText
        fontWeight={boldValue ? 'bold' : 'normal'}
        style={[styles.value, { color }, wholeNumber(value, 14, CARD_EDGES)]}
      >
        {value}
      </CustomText>
    </View>
  );
}

const styles = themedStyles(() => ({
  row: { minHeight: 30, flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 10 },
  // Numbers aren't broken. If one doesn't fit beside its label, it wraps to the next line.
  value: { maxWidth: '100%', marginStart: 'auto', textAlign: TEXT_END },
}));
