import type { ReactNode } from 'react';
import { KeyboardAvoidingView, Platform, ScrollView, View } from 'react-native';
import { System } from '#/app/System';
import { i18n } from '#/i18n';
import { User } from '#/models/User';
import { Services } from '#/network/Services';
import { SessionManager } from '#/network/SessionManager';
import { replayCalls } from '#/network/SessionRecovery';
import { Colors } from '#/theme/Colors';
import { Constants } from '#/theme/Constants';
import { Icons } from '#/theme/Icons';
import { BaseScreen, type BaseScreenProps } from '#/ui/BaseScreen';
import { CustomButton } from '#/ui/CustomButton';
import { CustomButtonStyles } from '#/ui/CustomButtonStyles';
import { CustomText } from '#/ui/CustomText';
import { CustomTextInput } from '#/ui/CustomTextInput';
import { Elevation } from '#/ui/elevation';
import { Icon } from '#/ui/Icon';
import { Loader } from '#/ui/Loader';
import { PanelContainer } from '#/ui/PanelContainer';
import { SafeAreaViewContainer } from '#/ui/SafeAreaViewContainer';
import { themedStyles } from '#/ui/themedStyles';
import { TopBarButton } from '#/ui/TopBarButton';
import { AccessibilityLabels } from '#/utils/AccessibilityLabels';
import { ExceptionMessageResolver } from '#/utils/ExceptionMessageResolver';

interface LoginModalProps {
  /** The sheet that was open then is gone, so its calls have nobody left to report to. */
  readonly sessionExpiredOnModal?: boolean;
}

interface State {
  readonly password: string;
  readonly loading: boolean;
}

/** Renews an expired session; what the customer was doing goes on where it stopped. */
export class LoginModal extends BaseScreen<LoginModalProps, State> {
  override state: State = { password: '', loading: false };
  private readonly username: string;
  /** Cancelled or closed: a late answer must not bring a session back. */
  private isOver = false;

  constructor(props: LoginModalProps & BaseScreenProps) {
    super(props);
    this.username = User.getInstance().username ?? '';
  }

  override componentWillUnmount(): void {
    this.isOver = true;
  }

  /** Only the customer's own choice leaves this screen. */
  override onBackPress(): void {}

  override onBack(): void {
    const { waitForLoginServices } = System.getInstance();
    if (!this.props.sessionExpiredOnModal) replayCalls(waitForLoginServices);
    System.getInstance().waitForLoginServices = [];
  }

  private signIn = async (): Promise<void> => {
    const { password } = this.state;
    if (!password) {
      this.showError(i18n.validation.fillBlankInputs);
      return;
    }
    this.setState({ loading: true });
    try {
      await this.renewSession(password);
    } catch (error) {
      if (this.isOver) return;
      this.showError(i18n.general.error, ExceptionMessageResolver.getMessage(error, 'exceptions.login'));
    }
    if (!this.isOver) this.setState({ loading: false });
  };

  private async renewSession(password: string): Promise<void> {
    const user = User.getInstance();
    const { channelKey, loginType } = user;
    const { headers, data } = await Services.login(this.username, password, loginType, channelKey);
    if (this.isOver) return;
    const cookies = headers['set-cookie'];
    if (!cookies || data.constraints?.length) {
      const { session_expire_error, general_error } = i18n.exceptions;
      this.showError(i18n.general.error, cookies ? general_error : session_expire_error);
      return;
    }
    user.setInfo({ ...data, channelKey });
    await SessionManager.reset(cookies);
    System.getInstance().isTemporarySession = false;
    this.setState({ password: '' });
    this.navigationPop(false, true);
  }

  private cancel = (): void => {
    this.isOver = true;
    if (SessionManager.isLogin()) Services.logout().catch(() => undefined);
    System.getInstance().waitForLoginServices = [];
    this.logoutAndResetToLoginScreen(false);
  };

  override render(): ReactNode {
    const { password, loading } = this.state;
    const background = { backgroundColor: Colors.screenBackgroundColor };
    return (
      <SafeAreaViewContainer topStyle={background} containerStyle={background} bottomStyle={background}>
        <KeyboardAvoidingView
          style={styles.fill}
          behavior={Platform.OS === 'ios' ? 'padding' : undefined}
          keyboardVerticalOffset={70}
        >
          <ScrollView contentContainerStyle={styles.middle} keyboardShouldPersistTaps="handled">
            <PanelContainer hasMargin={false} style={[styles.card, Elevation.alert]}>
              <View style={styles.close}>
                <TopBarButton
                  icon={Icons.close}
                  accessibilityLabel={i18n.general.close}
                  onPress={this.cancel}
                />
              </View>
              <CustomText fontWeight="bold" style={styles.title}>
                {i18n.login.loginToAccount}
              </CustomText>
              <PanelContainer hasMargin={false} panelType="warning" style={styles.reason}>
                <Icon icon={Icons.info} size={20} color={Colors.orange} />
                <CustomText style={styles.reasonText}>{i18n.login.loginModalTitle}</CustomText>
              </PanelContainer>
              <CustomTextInput
                value={password}
                onChangeText={(text) => this.setState({ password: text })}
                placeholder={i18n.login.password}
                accessibilityLabel={AccessibilityLabels.LOGIN_FORM_PASSWORD}
                icon={Icons.lock}
                required
                secureTextEntry
                showSecureCharacter
                allowSecureCharacters
                autoComplete="current-password"
                onSubmitEditing={() => void this.signIn()}
              />
              {loading ? (
                <Loader loading />
              ) : (
                <View>
                  <CustomButton
                    title={i18n.login.signIn}
                    accessibilityLabel={AccessibilityLabels.CONFIRM_BUTTON}
                    backgroundStyles={[CustomButtonStyles.primary, CustomButtonStyles.fullWidth]}
                    onPress={() => void this.signIn()}
                  />
                  <CustomButton
                    title={i18n.login.logout}
                    backgroundStyles={[CustomButtonStyles.link, CustomButtonStyles.fullWidth]}
                    textStyles={CustomButtonStyles.textSecondary}
                    onPress={this.cancel}
                  />
                </View>
              )}
            </PanelContainer>
          </ScrollView>
        </KeyboardAvoidingView>
      </SafeAreaViewContainer>
    );
  }
}

const styles = themedStyles(() => ({
  fill: { flex: 1 },
  middle: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', paddingVertical: 30 },
  card: { width: Constants.screenWidth * 0.9, gap: 15 },
  close: { position: 'absolute', top: 5, end: 5, zIndex: 1 },
  title: { fontSize: 16, lineHeight: 26, textAlign: 'center' },
  reason: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  reasonText: { flex: 1 },
}));
