import { createRef, type ReactNode } from 'react';
import { ScrollView } from 'react-native';
import { AppConfig } from '#/app/AppConfig';
import { i18n } from '#/i18n';
import { BaseScreen, CustomText, CustomTextInput, PanelContainer, ScreenLoader, ScreenView } from '#/kit/ui';
import { AccessibilityLabels, ValidatorUtils } from '#/kit/utils';
import { User } from '#/models/User';
import { Apis } from '#/network/Apis';
import { Icons } from '#/theme/Icons';
import { themedStyles } from '#/ui/styles/themedStyles';
import { BiometricsUtils } from '#/utils/customer/BiometricsUtils';
import { FormHints } from '#/ui/basics/FormHints';
import { tellRefusedChange } from '#/ui/sheets/tellRefusedChange';
import { hasBiometricLogin } from './hasBiometricLogin';

interface State {
  readonly currentUsername: string;
  readonly newUsername: string;
  readonly loading: boolean;
}

const EMPTY: State = { currentUsername: '', newUsername: '', loading: false };

/** Changes the name that the customer logs in with. */
export class ChangeUsername extends BaseScreen<object, State> {
  override state = EMPTY;
  private readonly newUsernameInput = createRef<CustomTextInput>();

  private findProblem(): string | undefined {
    const { currentUsername, newUsername } = this.state;
    if (!currentUsername || !newUsername) return i18n.validation.fillBlankInputs;
    if (currentUsername === newUsername) return i18n.login.newSameUsername;
    return ValidatorUtils.usernameValidator(newUsername)
      ? undefined
      : i18n.exceptions.changeUsernameAndPassword.invalidUsername;
  }

  private readonly validate = async (): Promise<void> => {
    const problem = this.findProblem();
    if (problem) this.showError(problem);
    else await this.change(await hasBiometricLogin());
  };

  private readonly change = async (biometricActive: boolean): Promise<void> => {
    const { currentUsername: currentUserName, newUsername: newUserName } = this.state;
    this.setState({ loading: true });
    try {
      await Apis.account.changeUserName({ currentUserName, newUserName });
    } catch (error) {
      this.setState({ loading: false });
      tellRefusedChange(error, i18n.exceptions.login.invalid_old_username_error);
      return;
    }
    // Without the customer's finger or face the stored name stays as it is.
    if (biometricActive) await this.renameBiometric(newUserName).catch(() => undefined);
    User.getInstance().username = newUserName;
    this.setState(EMPTY);
    this.showSuccess(i18n.login.changeUsernameSuccess);
  };

  private async renameBiometric(username: string): Promise<void> {
    const { password } = await BiometricsUtils.getBiometricData();
    await BiometricsUtils.activateBiometric(username, password);
  }

  override render(): ReactNode {
    const { currentUsername, newUsername, loading } = this.state;
    const { usernameMinLength, usernameMaxLength } = AppConfig.getInstance().usernameAndPasswordConstraints;
    const press = () => void this.validate();
    return (
      <ScreenView footerButtons={[{ text: i18n.login.changeUsername, onPress: press }]}>
        <ScrollView keyboardShouldPersistTaps="handled" showsVerticalScrollIndicator={false}>
          <PanelContainer hasMargin={false} style={styles.panel}>
            <CustomText style={styles.text}>{i18n.login.enterChangeUsernameInfo}</CustomText>
            <FormHints
              hints={i18n.changeUserPassInFirstLogin.changeDefaultUsername}
              limits={[usernameMinLength, usernameMaxLength]}
            />
            <CustomTextInput
              value={currentUsername}
              onChangeText={(text) => this.setState({ currentUsername: text })}
              icon={Icons.user}
              required
              placeholder={i18n.login.oldUsername}
              accessibilityLabel={AccessibilityLabels.CURRENT_USERNAME}
              returnKeyType="next"
              blurOnSubmit={false}
              onSubmitEditing={() => this.newUsernameInput.current?.focus()}
            />
            <CustomTextInput
              ref={this.newUsernameInput}
              value={newUsername}
              onChangeText={(text) => this.setState({ newUsername: text })}
              icon={Icons.user}
              required
              placeholder={i18n.login.newUsername}
              accessibilityLabel={AccessibilityLabels.NEW_USERNAME}
            />
          </PanelContainer>
        </ScrollView>
        <ScreenLoader loading={loading} />
      </ScreenView>
    );
  }
}

const styles = themedStyles(() => ({
  panel: { gap: 15 },
  text: { fontSize: 14, lineHeight: 24 },
}));
