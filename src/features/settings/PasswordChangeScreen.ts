import { createRef } from 'react';
import { Keyboard } from 'react-native';
import { i18n } from '#/i18n';
import { BaseScreen, type Mistake, type PageLock } from '#/kit/ui';
import type { Command } from '#/network/Command';
import { orderNewCredentials } from '#/security/newCredentials';
import { FlagSecureModule } from '#/ui/base/windowGuards';
import { NO_PASSWORDS, type Passwords } from '#/ui/inputs/PasswordFields';

interface State {
  readonly passwords: Passwords;
}

export abstract class PasswordChangeScreen extends BaseScreen<object, State> {
  override state: State = { passwords: NO_PASSWORDS };
  protected readonly lock = createRef<PageLock>();

  override onShow(): void {
    FlagSecureModule.set();
  }

  /** The labels of the password fields, which are also named in messages about mistakes. */
  protected getLabels(): Passwords {
    return i18n.login;
  }

  protected readonly type = (change: Partial<Passwords>): void =>
    this.setState(({ passwords }) => ({ passwords: { ...passwords, ...change } }));

  protected isIncomplete(): boolean {
    return Object.values(this.state.passwords).includes('');
  }

  /** If the app finds a mistake in the form, shows it. If not, sends the change to the bank and clears the form. */
  protected async submit(
    mistake: Mistake | undefined,
    write: (request: { currentPassword: string; newPassword: string }) => Command,
    updateBiometric: (newPassword: string) => Promise<void>,
  ): Promise<void> {
    if (mistake) {
      this.showMistake(...mistake);
      return;
    }
    const { oldPassword: currentPassword, newPassword } = this.state.passwords;
    await this.lock.current?.carryOut(() =>
      orderNewCredentials(write({ currentPassword, newPassword }), {
        ifWrong: i18n.exceptions.login.invalid_old_password_error,
        onDone: () => {
          this.setState({ passwords: NO_PASSWORDS });
          Keyboard.dismiss();
          this.showSuccess(i18n.login.changePasswordSuccess);
          // The password is changed at the bank, even if it can't be stored for the biometric login.
          void updateBiometric(newPassword).catch(() => undefined);
        },
      }),
    );
  }
}
