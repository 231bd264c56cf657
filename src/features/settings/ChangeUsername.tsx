import { createRef, type ReactNode } from 'react';
import { i18n } from '#/i18n';
import {
  BaseScreen,
  CustomText,
  FormScroll,
  type Mistake,
  PageLock,
  PanelContainer,
  ScreenView,
} from '#/kit/ui';
import { ValidatorUtils } from '#/kit/utils';
import { Apis } from '#/network/Apis';
import { session } from '#/network/session';
import { tellOfDoubt } from '#/security/payment/doubt';
import { orderNewCredentials } from '#/security/newCredentials';
import { UsernameHints } from '#/ui/basics/FormHints';
import { readUsernames, UsernameFields, type Usernames } from '#/ui/inputs/UsernameFields';
import { themedStyles } from '#/ui/styles/themedStyles';
import { BiometricsUtils } from '#/utils/customer/BiometricsUtils';

const EMPTY: Usernames = { currentUsername: '', newUsername: '' };

/** Changes the user name. */
export class ChangeUsername extends BaseScreen<object, Usernames> {
  override state = EMPTY;
  private readonly lock = createRef<PageLock>();

  private findMistake(): Mistake | undefined {
    const { currentUsername, newUsername } = readUsernames(this.state);
    if (!currentUsername || !newUsername) return [i18n.validation.fillBlankInputs];
    if (currentUsername === newUsername) return [i18n.login.newSameUsername, i18n.login.newUsername];
    return ValidatorUtils.usernameValidator(newUsername)
      ? undefined
      : [i18n.exceptions.changeUsernameAndPassword.invalidUsername, i18n.login.newUsername];
  }

  private readonly validate = async (): Promise<void> => {
    const mistake = this.findMistake();
    if (mistake) this.showMistake(...mistake);
    else await this.change();
  };

  private readonly change = async (): Promise<void> => {
    const { currentUsername: currentUserName, newUsername: newUserName } = readUsernames(this.state);
    await this.lock.current?.carryOut(() =>
      orderNewCredentials(Apis.account.changeUserName({ currentUserName, newUserName }), {
        ifWrong: i18n.exceptions.login.invalid_old_username_error,
        onDone: () => {
          session.rename(newUserName);
          this.setState(EMPTY);
          this.showSuccess(i18n.login.changeUsernameSuccess);
          // The user name is also stored for the biometric login. If the customer doesn't confirm with finger or face,
          // the stored one stays as it is.
          void this.renameBiometric(newUserName).catch(() => undefined);
        },
        onUnknown: (doubt) => {
          session.mayBeRenamed(newUserName);
          this.navigationPop(true);
          tellOfDoubt(doubt);
        },
      }),
    );
  };

  private async renameBiometric(username: string): Promise<void> {
    await BiometricsUtils.isBiometricActivate();
    const { password } = await BiometricsUtils.getBiometricData();
    await BiometricsUtils.activateBiometric(username, password);
  }

  override render(): ReactNode {
    const { currentUsername, newUsername } = this.state;
    const press = () => void this.validate();
    return (
      <ScreenView footerButtons={[{ text: i18n.login.changeUsername, onPress: press }]}>
        <FormScroll showsVerticalScrollIndicator={false}>
          <PanelContainer hasMargin={false} style={styles.panel}>
            <CustomText>{i18n.login.enterChangeUsernameInfo}</CustomText>
            <UsernameHints />
            <UsernameFields
              currentUsername={currentUsername}
              newUsername={newUsername}
              onChange={(names) => this.setState(names)}
            />
          </PanelContainer>
        </FormScroll>
        <PageLock ref={this.lock} />
      </ScreenView>
    );
  }
}

const styles = themedStyles(() => ({
  panel: { gap: 15 },
}));
