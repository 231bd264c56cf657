import type { ReactNode } from 'react';
import { i18n } from '#/i18n';
import { BaseScreen, CustomButton, CustomButtonStyles } from '#/kit/ui';
import { BiometricInfo } from '#/utils/customer/BiometricInfo';
import { activateBiometrics } from './activateBiometrics';
import { GateView } from './GateView';
import { openGenerators } from './openGenerators';

/** Offers fingerprint or face recognition as an alternative to the new PIN. */
export class ActivateBiometricScreen extends BaseScreen {
  /** The PIN is already set. A normal "back" would return to the screen that asks for it. */
  override onBackPress(): void {
    openGenerators(this);
  }

  private readonly activate = async (): Promise<void> => {
    if (await activateBiometrics()) openGenerators(this);
  };

  override render(): ReactNode {
    const { icon, title = '' } = BiometricInfo.getInstance();
    const { activateBiometricLoginWith } = i18n.otp.authenticationScreen.loginConfig;
    return (
      <GateView
        title={title}
        icon={icon}
        text={activateBiometricLoginWith.replaceAll('%BIOMETRIC_TYPE%', () => title)}
        hasBack={false}
      >
        <CustomButton
          title={i18n.general.activation}
          backgroundStyles={[CustomButtonStyles.primary, CustomButtonStyles.fullWidth]}
          onPress={() => void this.activate()}
        />
        <CustomButton
          title={i18n.general.notNow}
          backgroundStyles={[CustomButtonStyles.link, CustomButtonStyles.fullWidth]}
          textStyles={CustomButtonStyles.textLink}
          onPress={() => openGenerators(this)}
        />
      </GateView>
    );
  }
}
