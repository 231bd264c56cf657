import { type ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { formatCardNumber } from '#/utils/text/identityNumbers';
import { CustomText } from '../basics/CustomText';
import { TIGHT_TEXT, roomFor } from '../styles/grown';
import { fittingSize } from './fittingSize';
import { FACE_ROOM } from './SliderStyles';

/** What the copy button leaves. */
const WIDTH = FACE_ROOM - 32;

/** A number as it stands on a card, in groups of four. */
export function CardNumber({ pan, color }: { readonly pan: string; readonly color?: string }): ReactNode {
  const number = formatCardNumber(pan);
  return (
    <CustomText
      number
      maxFontSizeMultiplier={TIGHT_TEXT}
      fontWeight="bold"
      style={[styles.number, { fontSize: fittingSize(number, roomFor(WIDTH), 20) }, color ? { color } : null]}
    >
      {number}
    </CustomText>
  );
}

const styles = StyleSheet.create({ number: { lineHeight: 35 } });
