import type { ReactNode } from 'react';
import { Constants } from '#/theme/Constants';
import { CustomText } from '#/ui/basics/CustomText';
import { TIGHT_TEXT } from '#/ui/styles/grown';
import { format } from '#/utils/text/masks';

export interface OtpValueProps {
  readonly value: string;
  readonly fontSize?: number;
  /** The code has already been used, so the customer must wait for the next one. */
  readonly otpUsageLessThanPeriod?: boolean;
}

const group = (code: string): string => format(code, code.length === 4 ? '## ##' : '### ### ### ###', true);

export function OtpValue({ value, fontSize = 14, otpUsageLessThanPeriod = false }: OtpValueProps): ReactNode {
  return (
    <CustomText
      number
      fontWeight="bold"
      maxFontSizeMultiplier={TIGHT_TEXT}
      style={{ fontSize, lineHeight: fontSize * 1.6, textAlign: 'center' }}
    >
      {Constants.LTR_CHAR + group(otpUsageLessThanPeriod ? '******' : value)}
    </CustomText>
  );
}
