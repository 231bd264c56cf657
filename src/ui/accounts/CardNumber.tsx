import { type ReactNode } from 'react';
import { formatCardNumber } from '#/utils/text/identityNumbers';
import { CustomText } from '../basics/CustomText';
import { roomFor, TIGHT_TEXT } from '../styles/grown';
import { fittingSize } from '../styles/fittingSize';
import { FACE_ROOM } from './SliderStyles';

/** Width for the number, beside the copy button. */
const WIDTH = FACE_ROOM - 32;
/** Line height in points, whatever the font size. */
const LINE = 35;

/** A card number as printed on cards, in groups of four digits. */
export function CardNumber({ pan, color }: { readonly pan: string; readonly color?: string }): ReactNode {
  const number = formatCardNumber(pan);
  return (
    <CustomText
      number
      maxFontSizeMultiplier={TIGHT_TEXT}
      fontWeight="bold"
      style={[
        { fontSize: fittingSize(number, roomFor(WIDTH), 20), lineHeight: roomFor(LINE) },
        color ? { color } : null,
      ]}
    >
      {number}
    </CustomText>
  );
}
