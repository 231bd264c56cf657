import { createRef, type ReactNode } from 'react';
import { ScrollView } from 'react-native';
import { AppConfig } from '#/app/AppConfig';
import { ScreensName } from '#/app/ScreensName';
import { i18n } from '#/i18n';
import { BaseScreen, CustomTextInput, PanelContainer, ScreenView } from '#/kit/ui';
import { AccessibilityLabels, ValidatorUtils } from '#/kit/utils';
import { Icons } from '#/theme/Icons';
import type { CustomTextInputProps } from '#/ui/inputs/CustomTextInput';
import { FormHints } from '#/ui/basics/FormHints';
import { themedStyles } from '#/ui/styles/themedStyles';
import { getFirstLoginTitle, type PasswordStrength } from './firstLogin';

interface ChangeDefaultUsernameProps {
  readonly passwordStrength: PasswordStrength;
  readonly fromOtp?: boolean;
}

interface State {
  readonly currentUsername: string;
  readonly newUsername: string;
}

const NAME: CustomTextInputProps = {
  icon: Icons.user,
  required: true,
  maxLength: 30,
  autoCapitalize: 'none',
  autoCorrect: false,
};

/** The customer chooses the name that he will log in with. */
export class ChangeDefaultUsernameScreen extends BaseScreen<ChangeDefaultUsernameProps, State> {
  override state: State = { currentUsername: '', newUsername: '' };
  private readonly newUsernameInput = createRef<CustomTextInput>();

  private findProblem(): string | undefined {
    const { currentUsername, newUsername } = this.state;
    const { invalidUsername, usernamesAreSame } = i18n.exceptions.changeUsernameAndPassword;
    if (!currentUsername || !newUsername) return i18n.general.fillAllInputs;
    if (!ValidatorUtils.usernameValidator(newUsername)) return invalidUsername;
    return currentUsername === newUsername ? usernamesAreSame : undefined;
  }

  private readonly validation = (): void => {
    const problem = this.findProblem();
    if (problem) {
      this.showError(problem);
      return;
    }
    const { passwordStrength, fromOtp } = this.props;
    this.navigateTo({
      screenName: ScreensName.changeUserPassInFirstLogin.changeDefaultPassword,
      passProps: { ...this.state, passwordStrength, fromOtp },
    });
  };

  override render(): ReactNode {
    const { currentUsername, newUsername } = this.state;
    const { usernameMinLength, usernameMaxLength } = AppConfig.getInstance().usernameAndPasswordConstraints;
    return (
      <ScreenView
        title={getFirstLoginTitle({})}
        footerButtons={[
          { text: i18n.login.changeUsername, onPress: this.validation },
          { text: i18n.general.back, style: 'secondary', onPress: () => this.navigationPop() },
        ]}
      >
        <ScrollView keyboardShouldPersistTaps="handled" showsVerticalScrollIndicator={false}>
          <PanelContainer hasMargin={false} style={styles.panel}>
            <FormHints
              hints={i18n.changeUserPassInFirstLogin.changeDefaultUsername}
              limits={[usernameMinLength, usernameMaxLength]}
            />
            <CustomTextInput
              {...NAME}
              value={currentUsername}
              onChangeText={(text) => this.setState({ currentUsername: text })}
              placeholder={i18n.login.oldUsername}
              accessibilityLabel={AccessibilityLabels.CURRENT_USERNAME}
              returnKeyType="next"
              blurOnSubmit={false}
              onSubmitEditing={() => this.newUsernameInput.current?.focus()}
            />
            <CustomTextInput
              {...NAME}
              ref={this.newUsernameInput}
              value={newUsername}
              onChangeText={(text) => this.setState({ newUsername: text })}
              placeholder={i18n.login.newUsername}
              accessibilityLabel={AccessibilityLabels.NEW_USERNAME}
            />
          </PanelContainer>
        </ScrollView>
      </ScreenView>
    );
  }
}

const styles = themedStyles(() => ({ panel: { gap: 15 } }));
