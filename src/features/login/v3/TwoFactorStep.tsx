import { useContext, type ReactNode } from 'react';
import { View } from 'react-native';
import { i18n } from '#/i18n';
import { CustomButton, CustomButtonStyles, CustomText } from '#/kit/ui';
import { DigitalSignComponent } from './DigitalSignComponent';
import { LoginComponentContext } from './LoginComponentContext';
import type { Login, LoginState } from '../process/Login';
import { stepStyles } from '../steps/stepStyles';
import { TicketStep } from '../steps/TicketStep';

interface TwoFactorStepProps {
  readonly login: Login;
  readonly state: LoginState;
}

/** The step for the second factor that the bank demands. */
export function TwoFactorStep({ login, state }: TwoFactorStepProps): ReactNode {
  const { resetLoginStep } = useContext(LoginComponentContext);
  if (state.step !== 'ticket') return <DigitalSignComponent step={state.step} />;
  return (
    <View style={stepStyles.step}>
      <CustomText kind="page" accessibilityRole="header" fontWeight="bold" style={stepStyles.title}>
        {i18n.login2.loginToAccount}
      </CustomText>
      <TicketStep login={login} state={state} submitTitle={i18n.general.confirm} />
      <CustomButton
        title={i18n.general.back}
        backgroundStyles={[CustomButtonStyles.link, CustomButtonStyles.fullWidth]}
        textStyles={CustomButtonStyles.textSecondary}
        onPress={resetLoginStep}
      />
    </View>
  );
}
