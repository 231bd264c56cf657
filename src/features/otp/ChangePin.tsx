import type { ReactNode } from 'react';
import { System } from '#/app/System';
import { i18n } from '#/i18n';
import { BaseComponent, Sheet, SheetButtons, type SheetProps } from '#/kit/ui';
import { OtpUtils, StringUtils } from '#/kit/utils';
import { vibrateForError } from '#/security/otp/vibrateForError';
import { NO_PASSWORDS, PasswordFields, type Passwords } from '#/ui/inputs/PasswordFields';
import { findPinProblem } from '#/utils/otp/findPinProblem';
import { getGeneratorName } from '#/utils/otp/getGeneratorName';
import { localizeNumbers } from '#/utils/text/digits';

/** The sheet on which the customer changes the PIN of the phone's generators of one-time passwords. */
export class ChangePin extends BaseComponent<SheetProps, { readonly passwords: Passwords }> {
  override state = { passwords: NO_PASSWORDS };
  /** True while the new PIN is being saved. A second quick tap would find that the old PIN is no longer valid. */
  private isChanging = false;

  private readonly type = (change: Partial<Passwords>): void =>
    this.setState(({ passwords }) => ({ passwords: { ...passwords, ...change } }));

  private async findProblem(): Promise<string | undefined> {
    const { oldPassword, newPassword, repNewPassword } = this.state.passwords;
    const texts = i18n.otp.settingsScreen;
    const length = System.getInstance().mivoServerConfigs.otpPasswordLength;
    if (!oldPassword || !newPassword || !repNewPassword) return texts.fillAllInputs;
    if (newPassword !== repNewPassword) return texts.newPasswordAndRepeatMismatch;
    if (newPassword.length !== length) {
      return localizeNumbers(StringUtils.replacePlaceholders(texts.newPasswordLength, length ?? ''));
    }
    const problem = await findPinProblem(oldPassword, texts.invalidPassword);
    if (problem) this.type({ oldPassword: '' });
    return problem;
  }

  private readonly confirm = async (): Promise<void> => {
    if (this.isChanging) return;
    this.isChanging = true;
    await this.change();
    this.isChanging = false;
  };

  private async change(): Promise<void> {
    const { newPassword } = this.state.passwords;
    const problem = await this.findProblem();
    if (problem) {
      vibrateForError();
      this.showError(problem);
      return;
    }
    try {
      await OtpUtils.setPassword(newPassword);
    } catch {
      this.showError();
      return;
    }
    // If this fails, the PIN's length is only missing when the app starts without a connection to the bank.
    OtpUtils.savePasswordLenInStorage(newPassword.length).catch(() => undefined);
    this.props.sheet.close();
    this.showSuccess(i18n.login.resetPasswordSuccess);
  }

  override render(): ReactNode {
    const { sheet } = this.props;
    const { passwords } = this.state;
    const texts = i18n.otp.settingsScreen;
    return (
      <Sheet
        sheet={sheet}
        title={StringUtils.replacePlaceholders(texts.changeOtpLoginPassword, getGeneratorName())}
        buttons={
          <SheetButtons
            title={i18n.general.confirm}
            onPress={() => void this.confirm()}
            secondTitle={i18n.general.cancel}
            onSecondPress={sheet.dismiss}
          />
        }
      >
        <PasswordFields
          isNumeric
          passwords={passwords}
          onChange={this.type}
          labels={{
            oldPassword: texts.currentPassword,
            newPassword: texts.newPassword,
            repNewPassword: texts.newPasswordRepeat,
          }}
        />
      </Sheet>
    );
  }
}
