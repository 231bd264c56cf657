import type { ReactNode } from 'react';
import { View } from 'react-native';
import { i18n } from '#/i18n';
import {
  CustomButton,
  CustomButtonStyles,
  CustomText,
  Icon,
  openSheet,
  publish,
  Sheet,
  type SheetProps,
} from '#/kit/ui';
import { AppConstants } from '#/kit/utils';
import { Colors } from '#/theme/Colors';
import { BiometricInfo } from '#/utils/customer/BiometricInfo';
import { BiometricsUtils } from '#/utils/customer/BiometricsUtils';
import { stepStyles } from '../steps/stepStyles';

interface BiometricNoticeProps extends SheetProps {
  readonly text: string | undefined;
}

function BiometricNotice({ sheet, text }: BiometricNoticeProps): ReactNode {
  const { icon, loginError = '' } = BiometricInfo.getInstance();
  return (
    <Sheet sheet={sheet} title={loginError.trim()}>
      <View style={[stepStyles.step, stepStyles.centered]}>
        <Icon icon={icon} size={80} color={Colors.failedTextColor} />
        <CustomText fontWeight="bold" style={stepStyles.text}>
          {text}
        </CustomText>
        <CustomButton
          title={i18n.update.ok}
          backgroundStyles={[CustomButtonStyles.primary, CustomButtonStyles.fullWidth]}
          onPress={sheet.dismiss}
        />
      </View>
    </Sheet>
  );
}

/** Tells the customer why he can no longer log in by finger or face. */
export const showBiometricNotice = (text: string | undefined) => openSheet(BiometricNotice, { text });

/**
 * Deletes the stored credentials after they were changed elsewhere. The bank would refuse them at each start, and in
 * the end block the user.
 */
export async function dropRefusedCredentials(): Promise<void> {
  const { fingerPrintChangePassErrorDescription, faceAuthenticationChangePassErrorDescription } = i18n.login;
  await BiometricsUtils.resetBiometric().catch(() => undefined);
  publish([AppConstants.OBSERVER_TOPICS.BIOMETRIC_CHANGE_STATE]);
  showBiometricNotice(
    BiometricInfo.getInstance().isFaceID
      ? faceAuthenticationChangePassErrorDescription
      : fingerPrintChangePassErrorDescription,
  );
}
