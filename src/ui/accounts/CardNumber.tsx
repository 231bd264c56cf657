import { type ReactNode } from 'react';
import { formatCardNumber } from '#/utils/text/identityNumbers';
import { CustomText } from '../basics/CustomText';
import { roomFor, TIGHT_TEXT } from '../styles/grown';
import { fittingSize } from '../styles/fittingSize';
import { FACE_ROOM } from './SliderStyles';

/** What the copy button leaves. */
const WIDTH = FACE_ROOM - 32;
/** Stays as high when the number grows. */
const LINE = 35;

/** A number as it stands on a card, in groups of four. */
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
