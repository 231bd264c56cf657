import type { ReactNode } from 'react';
import { ScreensName } from '#/app/ScreensName';
import { i18n } from '#/i18n';
import { BaseScreen, FormScroll, type Mistake, PanelContainer, ScreenView } from '#/kit/ui';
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

  private findMistake(): Mistake | undefined {
    const { currentUsername, newUsername } = readUsernames(this.state);
    const { invalidUsername, usernamesAreSame } = i18n.exceptions.changeUsernameAndPassword;
    const field = i18n.login.newUsername;
    if (!currentUsername || !newUsername) return [i18n.general.fillAllInputs];
    if (!ValidatorUtils.usernameValidator(newUsername)) return [invalidUsername, field];
    return currentUsername === newUsername ? [usernamesAreSame, field] : undefined;
  }

  private readonly validation = (): void => {
    const mistake = this.findMistake();
    if (mistake) {
      this.showMistake(...mistake);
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
