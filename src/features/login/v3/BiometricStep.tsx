import type { ReactNode } from 'react';
import { View } from 'react-native';
import { i18n } from '#/i18n';
import { CustomButton, CustomButtonStyles, CustomText, Icon } from '#/kit/ui';
import { AccessibilityLabels, StringUtils } from '#/kit/utils';
import { CustomerColors } from '#/theme/CustomerColors';
import { Icons } from '#/theme/Icons';
import { BiometricInfo } from '#/utils/customer/BiometricInfo';
import { stepStyles } from '../steps/stepStyles';

interface BiometricStepProps {
  readonly onSubmit: (activate: boolean) => void;
}

/** Offers to log in by finger or face from now on. */
export function BiometricStep({ onSubmit }: BiometricStepProps): ReactNode {
  const { isFaceID } = BiometricInfo.getInstance();
  const { enableFaceID, enableFingerPrint, enableBiometricHint, activate, ignore } = i18n.login2;
  const title = isFaceID ? enableFaceID : enableFingerPrint;
  return (
    <View style={[stepStyles.step, stepStyles.centered]}>
      <Icon
        icon={isFaceID ? Icons.faceID : Icons.fingerPrint}
        size={50}
        color={CustomerColors.primaryShade}
      />
      <CustomText kind="page" accessibilityRole="header" fontWeight="bold" style={stepStyles.title}>
        {title}
      </CustomText>
      <CustomText style={stepStyles.text}>
        {StringUtils.replacePlaceholders(enableBiometricHint, title)}
      </CustomText>
      <View style={stepStyles.buttons}>
        <CustomButton
          title={activate}
          testID={AccessibilityLabels.CONFIRM_BUTTON}
          backgroundStyles={[CustomButtonStyles.primary, stepStyles.button]}
          onPress={() => onSubmit(true)}
        />
        <CustomButton
          title={ignore}
          backgroundStyles={[CustomButtonStyles.secondary, stepStyles.button]}
          textStyles={CustomButtonStyles.textSecondary}
          onPress={() => onSubmit(false)}
        />
      </View>
    </View>
  );
}
