import { useContext, type ReactNode } from 'react';
import { View } from 'react-native';
import { i18n } from '#/i18n';
import { CustomText, InfoPanel } from '#/kit/ui';
import { AppConstants } from '#/kit/utils';
import { Pressable } from '#/platform/pressable';
import { CustomerColors } from '#/theme/CustomerColors';
import { themedStyles } from '#/ui/styles/themedStyles';
import { hasMobileBankRoad } from '#/utils/login/signUpMethods';
import { CredentialFields, type Inputs } from '../steps/CredentialFields';
import { LoginComponentContext } from './LoginComponentContext';

interface InputsComponentProps {
  readonly loginType: string;
  readonly inputs: Inputs;
  readonly onChange: (change: Partial<Inputs>) => void;
  readonly onSubmit: () => void;
}

function ForgetPasswordRow(): ReactNode {
  const { navigateToForgetPassword } = useContext(LoginComponentContext);
  return (
    <View style={styles.forget}>
      <CustomText kind="note" quiet>
        {i18n.login2.didForgetPassword}
      </CustomText>
      <Pressable
        accessibilityRole="link"
        hitSlop={{ top: 5, bottom: 25, left: 25, right: 25 }}
        onPress={navigateToForgetPassword}
      >
        <CustomText kind="note" fontWeight="bold" style={styles.link}>
          {i18n.login2.forgetPassword}
        </CustomText>
      </Pressable>
    </View>
  );
}

/** The fields of one kind of login. */
export function InputsComponent({ loginType, inputs, onChange, onSubmit }: InputsComponentProps): ReactNode {
  const isOtp = loginType === AppConstants.LOGIN_TYPES.OTP;
  const { username, otp, password } = i18n.login2;
  return (
    <View style={styles.fields}>
      <CredentialFields
        inputs={inputs}
        placeholders={{ username, password: isOtp ? otp : password }}
        isOneTime={isOtp}
        onChange={onChange}
        onSubmit={onSubmit}
      />
      {isOtp && <InfoPanel text={i18n.login2.otpHint} hasMargin={false} />}
      {!isOtp && hasMobileBankRoad('forget') && <ForgetPasswordRow />}
    </View>
  );
}

const styles = themedStyles(() => ({
  fields: { gap: 10 },
  forget: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: 5, marginTop: 5 },
  link: { color: CustomerColors.primaryShade },
}));
