import type { ReactNode } from 'react';
import { ScreensName } from '#/app/ScreensName';
import { System } from '#/app/System';
import { i18n } from '#/i18n';
import { BaseScreen } from '#/kit/ui';
import { AppConstants } from '#/kit/utils';
import { TWO_PHASE_LOGIN_TYPE, User } from '#/models/User';
import { Icons } from '#/theme/Icons';
import type { OtpType } from '#/utils/otp/otpItems';
import { ChoiceView } from './ChoiceView';
import { proveActivation } from './proveActivation';

const { TYPES } = AppConstants.OTP;

/** What customers can activate if the bank names no kinds. The kind that is missing here is for the bank's staff. */
const USUAL_TYPES: readonly string[] = [
  TYPES.MODERN_FIRST_PASSWORD,
  TYPES.MODERN_SECOND_PASSWORD,
  TYPES.CARD_FIRST_PASSWORD,
  TYPES.CARD_SECOND_PASSWORD,
];

/**
 * The kinds of one-time passwords that the bank offers. After a login by face recognition alone, it doesn't offer those
 * that replace a card's first password.
 */
function getTypes(): readonly OtpType[] {
  const { availableOtpTypes: named } = System.getInstance().mivoServerConfigs;
  const offered = named.length ? named : USUAL_TYPES;
  const isByFace = User.getInstance().twoPhaseLoginType === TWO_PHASE_LOGIN_TYPE.LUMORA;
  return Object.values(TYPES).filter(
    (type) => offered.includes(type) && !(isByFace && type === TYPES.CARD_FIRST_PASSWORD),
  );
}

/** Where the customer chooses which kind of one-time password this phone will generate. */
export class OtpTypeScreen extends BaseScreen {
  private readonly choose = (type: OtpType): void => {
    const isOfCards = type === TYPES.CARD_FIRST_PASSWORD || type === TYPES.CARD_SECOND_PASSWORD;
    if (isOfCards) {
      this.navigateTo({
        screenName: ScreensName.otp.cardUsageGuide,
        title: i18n.otp.types[type],
        passProps: { type },
      });
    } else proveActivation(this, type);
  };

  override render(): ReactNode {
    return (
      <ChoiceView
        text={i18n.otp.otpTypeScreen.selectOtpType}
        choices={getTypes().map((type) => ({
          text: i18n.otp.types[type],
          icon: Icons.otpType[type],
          onPress: () => this.choose(type),
        }))}
      />
    );
  }
}
