import { i18n } from '#/i18n';
import { StringUtils } from '#/kit/utils';

/** The smallest and largest amount for a card from a branch; 0 means no limit. */
export interface ChargeLimits {
  readonly min: number;
  readonly max: number;
}

/** The text about the smallest and largest amount; `undefined` if neither is limited. */
export function describeLimits({ min, max }: ChargeLimits): string | undefined {
  const { chargeCardAmountLimit, chargeCardMinLimit, chargeCardMaxLimit } = i18n.giftCard.chargeGiftCard;
  const text = min ? (max ? chargeCardAmountLimit : chargeCardMinLimit) : max && chargeCardMaxLimit;
  if (!text) return undefined;
  // If the text names a smallest and a largest amount, the currency stands only after the second one.
  const least = max ? StringUtils.separateNumberWithCommas(min) : StringUtils.formatAmountWithCurrency(min);
  return text
    .replaceAll('%Min_Amount%', least)
    .replaceAll('%Max_Amount%', StringUtils.formatAmountWithCurrency(max));
}
