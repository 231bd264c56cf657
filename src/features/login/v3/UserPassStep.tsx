import { useImperativeHandle, useState, type ReactNode, type Ref } from 'react';
import { View } from 'react-native';
import { i18n } from '#/i18n';
import { CustomButton, CustomButtonStyles, CustomTab, CustomText } from '#/kit/ui';
import { AccessibilityLabels, AppConstants } from '#/kit/utils';
import { themedStyles } from '#/ui/styles/themedStyles';
import { BiometricLoginButton } from './BiometricLoginButton';
import type { CredentialsHandle, Inputs } from '../steps/CredentialFields';
import { InputsComponent } from './InputsComponent';
import type { Authenticate } from './LoginComponentContext';
import { MoreServices } from './MoreServices';
import { stepStyles } from '../steps/stepStyles';

interface UserPassStepProps {
  readonly ref?: Ref<CredentialsHandle>;
  readonly onSubmit: Authenticate;
}

interface PageProps {
  /** Becomes the label of the tab for this kind of login. */
  readonly title: string;
  readonly children?: ReactNode;
}

const { USERNAME_PASSWORD, OTP } = AppConstants.LOGIN_TYPES;
const TABS = [USERNAME_PASSWORD, OTP] as const;
type LoginType = (typeof TABS)[number];

const EMPTY: Inputs = { username: '', password: '' };

const Page = ({ children }: PageProps): ReactNode => <View style={styles.page}>{children}</View>;

/** User name and password, or a one-time password in place of it. */
export function UserPassStep({ ref, onSubmit }: UserPassStepProps): ReactNode {
  const [loginType, setLoginType] = useState<LoginType>(USERNAME_PASSWORD);
  const [inputs, setInputs] = useState({ [USERNAME_PASSWORD]: EMPTY, [OTP]: EMPTY });

  const change = (entry: Partial<Inputs>) =>
    setInputs((all) => ({ ...all, [loginType]: { ...all[loginType], ...entry } }));
  useImperativeHandle(ref, () => ({ clearPassword: () => change({ password: '' }) }));
  const submit = () => {
    const { username, password } = inputs[loginType];
    onSubmit(username, password, loginType);
  };
  const changeTab = (index: number) => {
    if (TABS[index] === loginType) return;
    change({ password: '' });
    setLoginType(TABS[index] ?? USERNAME_PASSWORD);
  };

  return (
    <View>
      <CustomText kind="page" accessibilityRole="header" fontWeight="bold" style={stepStyles.title}>
        {i18n.login2.loginToAccount}
      </CustomText>
      <CustomTab
        useScrollView
        onTabPress={changeTab}
        switchItemConfigs={{ itemWidth: 120 }}
        style={styles.tabs}
      >
        {TABS.map((type) => (
          <Page key={type} title={type === OTP ? i18n.login2.otp : i18n.login2.static}>
            {type === loginType && (
              <InputsComponent loginType={type} inputs={inputs[type]} onChange={change} onSubmit={submit} />
            )}
          </Page>
        ))}
      </CustomTab>
      <CustomButton
        title={i18n.login2.signIn}
        testID={AccessibilityLabels.CONFIRM_BUTTON}
        backgroundStyles={[CustomButtonStyles.primary, CustomButtonStyles.fullWidth]}
        onPress={submit}
      />
      <BiometricLoginButton onSubmit={onSubmit} />
      <MoreServices />
    </View>
  );
}

const styles = themedStyles(() => ({
  tabs: { marginTop: 15, marginBottom: 20 },
  page: { marginTop: 20 },
}));
