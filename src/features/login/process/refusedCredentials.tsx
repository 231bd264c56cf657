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

/** Says why finger or face open the app no more. */
export const showBiometricNotice = (text: string | undefined) => openSheet(BiometricNotice, { text });

/**
 * The username or password was changed without this phone: the stored ones would be refused at each start, until the
 * bank blocks the user.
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
