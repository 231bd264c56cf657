import { Keyboard } from 'react-native';
import { i18n } from '#/i18n';
import { BaseScreen } from '#/kit/ui';
import { FlagSecureModule } from '#/ui/base/NavigationHelpers';
import { NO_PASSWORDS, type Passwords } from '#/ui/inputs/PasswordFields';
import { tellRefusedChange } from '#/ui/sheets/tellRefusedChange';

interface State {
  readonly passwords: Passwords;
}

/** What the screens that change a password have in common. */
export abstract class PasswordChangeScreen extends BaseScreen<object, State> {
  override state: State = { passwords: NO_PASSWORDS };

  override onShow(): void {
    FlagSecureModule.set();
  }

  protected readonly type = (change: Partial<Passwords>): void =>
    this.setState(({ passwords }) => ({ passwords: { ...passwords, ...change } }));

  protected isIncomplete(): boolean {
    return Object.values(this.state.passwords).includes('');
  }

  /** Sends the change unless the device sees a problem already, and ends with a new form. */
  protected async submit(
    problem: string | undefined,
    send: (request: { currentPassword: string; newPassword: string }) => Promise<unknown>,
    updateBiometric: (newPassword: string) => Promise<void>,
  ): Promise<void> {
    if (problem) {
      this.showMistake(problem, i18n.login.newPassword);
      return;
    }
    const { oldPassword, newPassword } = this.state.passwords;
    await this.veil(
      async () => {
        await send({ currentPassword: oldPassword, newPassword });
        // The password is changed whether the device could follow or not.
        await updateBiometric(newPassword).catch(() => undefined);
        this.setState({ passwords: NO_PASSWORDS });
        Keyboard.dismiss();
        this.showSuccess(i18n.login.changePasswordSuccess);
      },
      (error) => tellRefusedChange(error, i18n.exceptions.login.invalid_old_password_error),
    );
  }
}
