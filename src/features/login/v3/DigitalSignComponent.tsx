import { useContext, type ReactNode } from 'react';
import { View } from 'react-native';
import { i18n } from '#/i18n';
import { CustomButton, CustomButtonStyles, CustomText, Icon, Loader } from '#/kit/ui';
import { AccessibilityLabels } from '#/kit/utils';
import { Colors } from '#/theme/Colors';
import { Icons } from '#/theme/Icons';
import { LoginComponentContext } from './LoginComponentContext';
import { NoCertificateNotice } from '../steps/NoCertificateNotice';
import type { LoginStep } from '../process/Login';
import { stepStyles } from '../steps/stepStyles';

/** Shown while the phone signs the login, and when it can't. */
export function DigitalSignComponent({ step }: { readonly step: LoginStep }): ReactNode {
  const { navigateLoginWithFaceAuthentication, resetLoginStep } = useContext(LoginComponentContext);
  if (step === 'noCertificate') {
    return (
      <NoCertificateNotice onFaceLogin={navigateLoginWithFaceAuthentication} onCancel={resetLoginStep} />
    );
  }
  if (step === 'signing') {
    return (
      <View style={[stepStyles.step, stepStyles.centered]}>
        <Loader loading width={100} height={100} />
        <CustomText style={stepStyles.text}>{i18n.general.pleaseWait}</CustomText>
      </View>
    );
  }
  return (
    <View style={[stepStyles.step, stepStyles.centered]}>
      <Icon icon={Icons.warning} size={50} color={Colors.orange} />
      <CustomText style={stepStyles.text}>{i18n.digitalSigning.errors.general}</CustomText>
      <CustomButton
        title={i18n.general.back}
        testID={AccessibilityLabels.CONFIRM_BUTTON}
        backgroundStyles={[CustomButtonStyles.primary, CustomButtonStyles.fullWidth]}
        onPress={resetLoginStep}
      />
    </View>
  );
}
