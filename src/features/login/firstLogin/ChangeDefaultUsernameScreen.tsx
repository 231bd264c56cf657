import type { ReactNode } from 'react';
import { ScreensName } from '#/app/ScreensName';
import { i18n } from '#/i18n';
import { BaseScreen, FormScroll, PanelContainer, ScreenView } from '#/kit/ui';
import { ValidatorUtils } from '#/kit/utils';
import type { PasswordRules } from '#/network/services/accountServices';
import { UsernameHints } from '#/ui/basics/FormHints';
import { readUsernames, UsernameFields, type Usernames } from '#/ui/inputs/UsernameFields';
import { themedStyles } from '#/ui/styles/themedStyles';
import { getFirstLoginTitle } from './firstLogin';

interface ChangeDefaultUsernameProps {
  readonly passwordStrength: PasswordRules;
  readonly fromOtp?: boolean;
}

/** The customer chooses the name that he will log in with. */
export class ChangeDefaultUsernameScreen extends BaseScreen<ChangeDefaultUsernameProps, Usernames> {
  override state: Usernames = { currentUsername: '', newUsername: '' };

  private findProblem(): string | undefined {
    const { currentUsername, newUsername } = readUsernames(this.state);
    const { invalidUsername, usernamesAreSame } = i18n.exceptions.changeUsernameAndPassword;
    if (!currentUsername || !newUsername) return i18n.general.fillAllInputs;
    if (!ValidatorUtils.usernameValidator(newUsername)) return invalidUsername;
    return currentUsername === newUsername ? usernamesAreSame : undefined;
  }

  private readonly validation = (): void => {
    const problem = this.findProblem();
    const { currentUsername } = readUsernames(this.state);
    if (problem) {
      this.showMistake(problem, currentUsername ? i18n.login.newUsername : undefined);
      return;
    }
    const { passwordStrength, fromOtp } = this.props;
    this.navigateTo({
      screenName: ScreensName.changeUserPassInFirstLogin.changeDefaultPassword,
      passProps: { ...readUsernames(this.state), passwordStrength, fromOtp },
    });
  };

  override render(): ReactNode {
    return (
      <ScreenView
        title={getFirstLoginTitle({})}
        footerButtons={[
          { text: i18n.login.changeUsername, onPress: this.validation },
          { text: i18n.general.back, style: 'secondary', onPress: () => this.navigationPop() },
        ]}
      >
        <FormScroll showsVerticalScrollIndicator={false}>
          <PanelContainer hasMargin={false} style={styles.panel}>
            <UsernameHints />
            <UsernameFields {...this.state} maxLength={30} onChange={(names) => this.setState(names)} />
          </PanelContainer>
        </FormScroll>
      </ScreenView>
    );
  }
}

const styles = themedStyles(() => ({ panel: { gap: 15 } }));
