import { type ReactNode } from 'react';
import { i18n } from '#/i18n';
import { Colors } from '#/theme/Colors';
import { CustomText } from '../basics/CustomText';
import { Tones } from '../styles/tones';

const FEW = 10;

export function CharacterCounter({ length, maxLength }: { length: number; maxLength: number }): ReactNode {
  const remaining = Math.max(0, maxLength - length);
  return (
    <CustomText
      kind="caption"
      style={{ marginTop: 5, color: remaining < FEW ? Tones.wrongText : Colors.textDark }}
    >
      {i18n.general.remainingLetter
        .replace('%NUMBER_OF_CHAR%', `${remaining}/${maxLength}`)
        // The bank's text for this counter has blanks around the number, which would show as double gaps.
        .replace(/ {2,}/g, ' ')
        .trim()}
    </CustomText>
  );
}
