import type { ReactNode } from 'react';
import { i18n } from '#/i18n';
import { BaseScreen } from '#/kit/ui';
import { AppConstants } from '#/kit/utils';
import { Icons } from '#/theme/Icons';
import { ChoiceView } from './ChoiceView';
import { openCodeEntry } from './proveActivation';
import type { Invitation } from './readInvitation';

const { CARD_FIRST_PASSWORD, CARD_SECOND_PASSWORD } = AppConstants.OTP.TYPES;

/**
 * Asks for which of a card's passwords this phone will generate one-time passwords, if the scanned QR code doesn't say
 * so.
 */
export class QrTypeScreen extends BaseScreen<{ readonly invitation: Invitation }> {
  override render(): ReactNode {
    const { invitation } = this.props;
    return (
      <ChoiceView
        text={i18n.otp.qrTypeScreen.selectOtpType}
        choices={[CARD_FIRST_PASSWORD, CARD_SECOND_PASSWORD].map((type) => ({
          text: i18n.otp.types[type],
          icon: Icons.otpType[type],
          onPress: () => openCodeEntry(this, { qrContent: { ...invitation, serviceChannelOtpType: type } }),
        }))}
      />
    );
  }
}
