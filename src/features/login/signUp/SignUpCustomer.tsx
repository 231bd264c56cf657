import { createRef, type ReactNode } from 'react';
import { Keyboard, ScrollView, View } from 'react-native';
import { System } from '#/app/System';
import { i18n } from '#/i18n';
import {
  BaseScreen,
  CustomText,
  Icon,
  Order,
  PageLock,
  PanelContainer,
  publish,
  ScreenLoader,
  ScreenView,
  showOutcome,
} from '#/kit/ui';
import {
  AppConstants,
  CustomerInformationManager,
  DigitalSigningUtils,
  ExceptionMessageResolver,
  GeneralUtils,
  Services,
  StringUtils,
  ValidatorUtils,
} from '#/kit/utils';
import type { StateInquiryDetails } from '#/models/CustomerState';
import { User } from '#/models/User';
import { logOut } from '#/network/logout';
import type { ServiceCallError } from '#/network/ServiceCallError';
import { signAsHolder } from '#/security/signAsHolder';
import { SignServiceNames } from '#/security/SignServiceNames';
import { CustomerColors } from '#/theme/CustomerColors';
import { Icons } from '#/theme/Icons';
import { FlagSecureModule } from '#/ui/base/NavigationHelpers';
import { CustomSwitch } from '#/ui/fields/CustomSwitch';
import { NO_PASSWORDS, type Passwords } from '#/ui/inputs/PasswordFields';
import { themedStyles } from '#/ui/styles/themedStyles';
import { BiometricsUtils } from '#/utils/customer/BiometricsUtils';
import { checkForNationalCodeChange, initConfig } from '#/utils/customer/loginHelpers';
import { getBankName } from '#/utils/text/bankName';
import { NewPassword, NewUsername } from './NewCredentials';

interface SignUpCustomerProps {
  readonly stateInquiryDetailsObject: StateInquiryDetails;
  readonly isResetPassword?: boolean;
  readonly selectedChannel: string;
  /** Says that there is an account already. */
  readonly userFirstTimeSignUpOrResetPassword?: boolean;
}

interface State {
  readonly username: string;
  readonly passwords: Passwords;
  readonly loading: boolean;
  /** The other channel gets the same credentials. */
  readonly channelStatus?: boolean;
  readonly totalCommissionAmount: number;
}

type SignedUp = Readonly<Partial<Record<'cif' | 'nationalCode', string>>> & { readonly isLoggedIn?: boolean };

const { MOBILE_SERVICES_GPRS, INTERNET_BANK, TELEPHONE_SERVICES } = AppConstants.CHANNEL_NAMES;
/** The login screens look for the finger's login anew once they are in sight. */
const BIOMETRIC_NEWS = 1000;

const nameOf = (channel: string): string => {
  const names: Readonly<Record<string, string | undefined>> = i18n.digitalSigning.channelName;
  return names[channel] ?? '';
};

const returnToStart = (): void => GeneralUtils.getCurrentScreen()?.navigationPop(true);

/** What this phone keeps for the customer before, and the password that is no longer good. */
async function forgetEarlierLogin(nationalCode?: string): Promise<void> {
  if (await checkForNationalCodeChange(nationalCode)) await GeneralUtils.resetStoredData();
  else await BiometricsUtils.resetBiometric().catch(() => undefined);
  setTimeout(() => publish([AppConstants.OBSERVER_TOPICS.BIOMETRIC_CHANGE_STATE]), BIOMETRIC_NEWS);
}

/** A login, or a new password, for who shows by his certificate who he is. */
export class SignUpCustomer extends BaseScreen<SignUpCustomerProps, State> {
  override state: State = {
    username: '',
    passwords: NO_PASSWORDS,
    loading: false,
    totalCommissionAmount: 0,
  };
  private readonly lock = createRef<PageLock>();

  override componentDidMount(): void {
    if (this.props.stateInquiryDetailsObject.commissionRequired) void this.getCommissions();
  }

  override onShow(): void {
    FlagSecureModule.set();
  }

  private get action(): string {
    return this.props.isResetPassword ? i18n.login.changePassword : i18n.login.signUp;
  }

  private async getCommissions(): Promise<void> {
    this.setState({ loading: true });
    // Without it the bank names its usual commission.
    const holder = await DigitalSigningUtils.getUser().catch(() => null);
    try {
      const { data } = await Services.getDefineCustomerCommissions({
        customerState: this.props.stateInquiryDetailsObject.state,
        authenticate: { rawData: holder?.phoneNumber },
        defineCustomerInaugurateDeposit: {},
        activateSms: {},
        issueCard: {},
      });
      this.setState({ totalCommissionAmount: data.TOTAL?.amount ?? 0 });
    } catch (error) {
      this.showError(i18n.general.error, ExceptionMessageResolver.getMessage(error));
    }
    this.setState({ loading: false });
  }

  private validateSignUpForm(): string | undefined {
    const { username, passwords } = this.state;
    const { newPassword, repNewPassword } = passwords;
    const { emptyForm, passwordsNotMatch } = i18n.digitalSigning.errors;
    const { invalidUsername, invalidPassword } = i18n.exceptions.changeUsernameAndPassword;
    if (!this.props.stateInquiryDetailsObject.username) {
      if (!username) return emptyForm;
      if (!ValidatorUtils.usernameValidator(username)) return invalidUsername;
    }
    if (!newPassword || !repNewPassword) return emptyForm;
    if (!ValidatorUtils.passwordValidator(newPassword)) return invalidPassword;
    return newPassword === repNewPassword ? undefined : passwordsNotMatch;
  }

  private readonly onSubmitButtonPress = (): void => {
    Keyboard.dismiss();
    const problem = this.validateSignUpForm();
    if (problem) this.displayLocalError(problem);
    else void this.lock.current?.carryOut(this.writeOrder);
  };

  /** Without a word about channels the bank takes the mobile bank's. */
  private getAffectedChannels(): readonly { readonly name: string }[] {
    const { selectedChannel: name } = this.props;
    const { channelStatus } = this.state;
    if (channelStatus) return [{ name: MOBILE_SERVICES_GPRS }, { name: INTERNET_BANK }];
    return channelStatus === undefined && name === MOBILE_SERVICES_GPRS ? [] : [{ name }];
  }

  private readonly writeOrder = async (): Promise<Order | undefined> => {
    const signed = await signAsHolder(SignServiceNames.customerSignUp);
    if (!signed) return undefined;
    const { username, passwords } = this.state;
    const command = Services.signUpCustomerOrResetPassword({
      ...signed,
      username: this.props.stateInquiryDetailsObject.username || username,
      password: passwords.newPassword,
      affectedChannels: this.getAffectedChannels(),
    });
    return new Order(command, {
      onDone: (answer) => void this.finish(answer),
      tellRefusal: this.resetEnrollmentFormAndDisplayError,
      onUnknown: () => void showOutcome(false, i18n.login.unknownIfPasswordSet).then(returnToStart),
    });
  };

  private async finish(answer: SignedUp): Promise<void> {
    this.setState({ loading: true });
    const { nationalCode, cif, isLoggedIn } = answer;
    const { selectedChannel } = this.props;
    try {
      // Other channels have nothing on this phone.
      if (selectedChannel === MOBILE_SERVICES_GPRS || this.state.channelStatus) {
        await forgetEarlierLogin(nationalCode);
        const { SECTIONS, USER_TYPES } = CustomerInformationManager;
        const customer = { nationalCode, cif, userType: USER_TYPES.BANK };
        await CustomerInformationManager.setInfo([customer], SECTIONS.MOBILE_BANK);
      }
    } catch {
      this.setState({ loading: false });
      this.displayLocalError();
      return;
    }
    const isIn = isLoggedIn === true && (await this.enter(answer));
    this.setState({ loading: false, passwords: NO_PASSWORDS });
    if (isIn) this.resetToHomeScreen();
    else this.showSuccessMessage();
  }

  /** The session is the customer's already. */
  private async enter(answer: SignedUp): Promise<boolean> {
    // Without a login a customer number would make the whole app take him for logged in.
    User.getInstance().setInfo(answer);
    try {
      await initConfig();
      return true;
    } catch {
      // He can still log in by himself.
      void logOut();
      return false;
    }
  }

  private showSuccessMessage(): void {
    const { congratulations, congratulationMessage4 } = i18n.digitalSigning;
    const message = congratulationMessage4
      .replaceAll('%ACTION%', () => this.action)
      .replaceAll('%CHANNEL_NAME%', () => nameOf(this.props.selectedChannel));
    void showOutcome(true, message, { title: congratulations }).then(returnToStart);
  }

  private readonly resetEnrollmentFormAndDisplayError = (error: ServiceCallError): void => {
    this.setState({ username: '', passwords: NO_PASSWORDS });
    this.displayLocalError(ExceptionMessageResolver.getMessage(error, 'digitalSigning.exceptions'));
  };

  private displayLocalError(message = i18n.digitalSigning.errors.general): void {
    this.showAlert({
      title: i18n.general.error,
      message,
      buttons: [{ text: i18n.general.close, style: 'danger' }],
    });
  }

  private renderCommission(): ReactNode {
    const { totalCommissionAmount: amount } = this.state;
    if (amount <= 0) return null;
    const { resetPasswordTitle, resetPasswordOrSignUpCommissionInfo } = i18n.digitalSigning;
    const fee = StringUtils.formatAmountWithCurrency(amount);
    return (
      <PanelContainer hasMargin={false} panelType="info">
        <View style={styles.heading}>
          <Icon icon={Icons.infoBorder} size={20} color={CustomerColors.primaryShade} />
          <CustomText fontWeight="bold">{resetPasswordTitle}</CustomText>
        </View>
        <CustomText>{resetPasswordOrSignUpCommissionInfo.replaceAll('%amount%', () => fee)}</CustomText>
      </PanelContainer>
    );
  }

  private renderWelcome(): ReactNode {
    const { isResetPassword, userFirstTimeSignUpOrResetPassword } = this.props;
    if (!userFirstTimeSignUpOrResetPassword) return null;
    const { userEnrollmentResetPasswordText, userEnrollmentSignUpText } = i18n.digitalSigning;
    const text = isResetPassword ? userEnrollmentResetPasswordText : userEnrollmentSignUpText;
    return (
      <PanelContainer hasMargin={false} hasShadow>
        <CustomText>{text.replaceAll('%BANK_NAME%', getBankName)}</CustomText>
      </PanelContainer>
    );
  }

  private renderChannelSelection(): ReactNode {
    const { selectedChannel } = this.props;
    const { availableChannelsInCustomerDefinition, defineCustomer } = System.getInstance().mivoServerConfigs;
    const isOffered =
      selectedChannel !== TELEPHONE_SERVICES &&
      availableChannelsInCustomerDefinition?.length > 0 &&
      defineCustomer.userSignUpForInternetBank;
    if (!isOffered) return null;
    const other = selectedChannel === MOBILE_SERVICES_GPRS ? INTERNET_BANK : MOBILE_SERVICES_GPRS;
    return (
      <PanelContainer hasMargin={false} hasShadow paddingVertical={5}>
        <CustomSwitch
          title={i18n.digitalSigning.selectSignUpOrResetPasswordChannel
            .replaceAll('%action%', () => this.action)
            .replaceAll('%channelName%', () => nameOf(other))}
          onSwichChanged={(channelStatus) => this.setState({ channelStatus })}
        />
      </PanelContainer>
    );
  }

  override render(): ReactNode {
    const { isResetPassword, selectedChannel, stateInquiryDetailsObject } = this.props;
    const { formPlaceholders, buttons } = i18n.digitalSigning;
    const name = (text: string): string => text.replaceAll('%channelName%', () => nameOf(selectedChannel));
    return (
      <ScreenView
        paddingHorizontal={0}
        footerButtons={[
          {
            text: isResetPassword ? i18n.login.changePassword : buttons.doEnroll,
            onPress: this.onSubmitButtonPress,
          },
        ]}
      >
        <ScrollView
          keyboardShouldPersistTaps="handled"
          showsVerticalScrollIndicator={false}
          contentContainerStyle={styles.content}
        >
          {this.renderCommission()}
          {this.renderWelcome()}
          <PanelContainer hasMargin={false} hasShadow style={styles.panel}>
            <NewUsername
              known={stateInquiryDetailsObject.username}
              username={this.state.username}
              onChange={(username) => this.setState({ username })}
              placeholder={name(formPlaceholders.username)}
            />
          </PanelContainer>
          <PanelContainer hasMargin={false} hasShadow style={styles.panel}>
            <NewPassword
              passwords={this.state.passwords}
              onChange={(passwords) => this.setState({ passwords })}
              labels={{
                ...NO_PASSWORDS,
                newPassword: name(formPlaceholders.password),
                repNewPassword: formPlaceholders.repeatPassword,
              }}
              isNumeric={selectedChannel === TELEPHONE_SERVICES}
            />
          </PanelContainer>
          {this.renderChannelSelection()}
        </ScrollView>
        <ScreenLoader loading={this.state.loading} />
        <PageLock ref={this.lock} />
      </ScreenView>
    );
  }
}

const styles = themedStyles(() => ({
  content: { gap: 15, padding: 15 },
  heading: { flexDirection: 'row', alignItems: 'center', gap: 10, marginBottom: 5 },
  panel: { gap: 15 },
}));
