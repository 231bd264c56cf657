import { StringUtils } from '#/kit/utils';
import { Constants } from '#/theme/Constants';

/** Contact books hold IBANs with and without their prefix; the bank takes them with it. */
export const wholeNumberOf = (type: string, number: string): string =>
  type === 'IBAN' && !number.startsWith('IR') ? `IR${number}` : number;

/** Reads from left to right in every language. */
export const showNumber = (type: string, number: string): string =>
  Constants.LTR_CHAR + (type === 'CARD' ? StringUtils.formatCardNumber(number) : wholeNumberOf(type, number));
