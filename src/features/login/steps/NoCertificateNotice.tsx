import type { ReactNode } from 'react';
import { View } from 'react-native';
import { i18n } from '#/i18n';
import { CustomButton, CustomButtonStyles, CustomText, Icon, PanelContainer } from '#/kit/ui';
import { AccessibilityLabels } from '#/kit/utils';
import { Colors } from '#/theme/Colors';
import { Icons } from '#/theme/Icons';
import { themedStyles } from '#/ui/styles/themedStyles';
import { stepStyles } from './stepStyles';

interface NoCertificateNoticeProps {
  readonly onFaceLogin: () => void;
  readonly onCancel: () => void;
  /** Replaces the text that refers the customer to the menu for certificates, where there is no such menu. */
  readonly advice?: string;
}

/** The bank wants a signature, and this phone has nothing to sign with. */
export function NoCertificateNotice({ onFaceLogin, onCancel, advice }: NoCertificateNoticeProps): ReactNode {
  const { login } = i18n;
  const { faceAuthenticationNoDigitalSignature, faceAuthenticationNoDigitalSignature1 } = login;
  return (
    <View style={stepStyles.step}>
      <PanelContainer hasMargin={false} panelType="warning" style={styles.notice}>
        <Icon icon={Icons.info} size={20} color={Colors.orange} />
        <CustomText style={styles.text}>{login.faceAuthenticationNoDigitalSignatureInfo}</CustomText>
      </PanelContainer>
      <CustomText style={stepStyles.text}>
        {advice ?? `${faceAuthenticationNoDigitalSignature}\n${faceAuthenticationNoDigitalSignature1}`}
      </CustomText>
      <View style={stepStyles.buttons}>
        <CustomButton
          title={login.faceAuthenticationTitle}
          testID={AccessibilityLabels.CONFIRM_BUTTON}
          backgroundStyles={[CustomButtonStyles.primary, stepStyles.button]}
          onPress={onFaceLogin}
        />
        <CustomButton
          title={i18n.general.cancel}
          testID={AccessibilityLabels.CONFIRM_BUTTON}
          backgroundStyles={[CustomButtonStyles.secondary, stepStyles.button]}
          textStyles={CustomButtonStyles.textSecondary}
          onPress={onCancel}
        />
      </View>
    </View>
  );
}

const styles = themedStyles(() => ({
  notice: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  text: { flex: 1 },
}));
