import type { ReactNode } from 'react';
import { View } from 'react-native';
import { i18n } from '#/i18n';
import { CustomText, Icon, PanelContainer } from '#/kit/ui';
import { StringUtils } from '#/kit/utils';
import { CustomerColors } from '#/theme/CustomerColors';
import { Icons } from '#/theme/Icons';
import { themedStyles } from '#/ui/styles/themedStyles';
import { getBankName } from '#/utils/banks/bankName';

/** The bank's fee for the sign-up or the new password, if there is one. */
export function CommissionNote({ amount }: { readonly amount: number }): ReactNode {
  if (amount <= 0) return null;
  const { resetPasswordTitle, resetPasswordOrSignUpCommissionInfo } = i18n.digitalSigning;
  const fee = StringUtils.formatAmountWithCurrency(amount);
  return (
    <PanelContainer hasMargin={false} panelType="info">
      <View style={styles.heading}>
        <Icon icon={Icons.infoBorder} size={20} color={CustomerColors.primaryShade} />
        <CustomText fontWeight="bold" style={styles.title}>
          {resetPasswordTitle}
        </CustomText>
      </View>
      <CustomText>{resetPasswordOrSignUpCommissionInfo.replaceAll('%amount%', () => fee)}</CustomText>
    </PanelContainer>
  );
}

/** Tells somebody who wanted to become a customer that he already is one. */
export function KnownNote({ isResetPassword }: { readonly isResetPassword?: boolean }): ReactNode {
  const { userEnrollmentResetPasswordText, userEnrollmentSignUpText } = i18n.digitalSigning;
  const text = isResetPassword ? userEnrollmentResetPasswordText : userEnrollmentSignUpText;
  return (
    <PanelContainer hasMargin={false} hasShadow>
      <CustomText>{text.replaceAll('%BANK_NAME%', getBankName)}</CustomText>
    </PanelContainer>
  );
}

const styles = themedStyles(() => ({
  heading: { flexDirection: 'row', alignItems: 'center', gap: 10, marginBottom: 5 },
  title: { flexShrink: 1 },
}));
