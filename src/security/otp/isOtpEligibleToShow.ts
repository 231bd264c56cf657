import { CardUtils } from '#/utils/cards/CardUtils';
import { OtpUtils } from '#/utils/otp/OtpUtils';

/** Whether this card's dynamic PIN can come from the phone's generator of one-time passwords. */
export const isOtpEligibleToShow = (
  onlyStaticPin: boolean,
  pan: string | undefined,
  isDynamicPinEnabled: boolean,
): boolean =>
  OtpUtils.isInternalOtpEnabled() &&
  !onlyStaticPin &&
  isDynamicPinEnabled &&
  CardUtils.isLocalCard(pan ?? '');
