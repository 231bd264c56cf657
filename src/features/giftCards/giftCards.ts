import { i18n, textOf } from '#/i18n';
import { Colors } from '#/theme/Colors';

const BARE_COLOUR = /^[\dA-F]{6}$/i;

/** The bank sends colours without "#". */
export const toColour = (text?: string): string | undefined =>
  text && BARE_COLOUR.test(text) ? `#${text}` : text;
export const toBankColour = (colour?: string): string | undefined => colour?.replace('#', '');

export const isMobileNumber = (number: string): boolean => /^09\d{9}$/.test(number);

export const getStatusText = (status = ''): string => {
  return textOf(i18n.giftCard.purchasedCardStatus, status);
};

export function getStatusColour(status?: string): string {
  if (status === 'ACTIVATED') return Colors.succeedTextColor;
  return status === 'ACTIVATION_IN_PROGRESS' ? Colors.orange : Colors.failedTextColor;
}
