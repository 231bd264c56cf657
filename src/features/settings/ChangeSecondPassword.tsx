import type { ReactNode } from 'react';
import { i18n } from '#/i18n';
import { CustomText, FormScroll, type Mistake, PageLock, PanelContainer, ScreenView } from '#/kit/ui';
import { AccessibilityLabels, Services, StringUtils } from '#/kit/utils';
import { LONGEST_SECOND_PASSWORD } from '#/security/newCredentials';
import { themedStyles } from '#/ui/styles/themedStyles';
import { BiometricsUtils } from '#/utils/customer/BiometricsUtils';
import { PasswordChangeScreen } from './PasswordChangeScreen';
import { PasswordFields, type Passwords } from '#/ui/inputs/PasswordFields';

/** Changes the static password that confirms payments and transfers. */
export class ChangeSecondPassword extends PasswordChangeScreen {
  protected override getLabels(): Passwords {
    const { currentPassword, newPassword, retypeNewPassword } = i18n.changeSecondPassword;
    return { oldPassword: currentPassword, newPassword, repNewPassword: retypeNewPassword };
  }

  private findMistake(): Mistake | undefined {
    const { newPassword, repNewPassword } = this.state.passwords;
    const { newPassword: field } = this.getLabels();
    if (this.isIncomplete()) return [i18n.validation.fillBlankInputs];
    if (newPassword.length > LONGEST_SECOND_PASSWORD) {
      const longest = StringUtils.localizeNumbers(LONGEST_SECOND_PASSWORD);
      return [i18n.exceptions.tooManyCharacters.replaceAll('%count%', longest), field];
    }
    return newPassword === repNewPassword
      ? undefined
      : [i18n.exceptions.login.invalid_repNewPassword_error, field];
  }

  private readonly changeUserSecondPassword = (): Promise<void> =>
    this.submit(
      this.findMistake(),
      (request) => Services.changeUserSecondPassword(request),
      () => BiometricsUtils.resetBiometric(),
    );

  override render(): ReactNode {
    const { helpText, changePassword: text } = i18n.changeSecondPassword;
    const button = {
      text,
      testID: AccessibilityLabels.MAIN_BUTTON,
      onPress: () => void this.changeUserSecondPassword(),
    };
    return (
      <ScreenView footerButtons={[button]}>
        <FormScroll showsVerticalScrollIndicator={false}>
          <PanelContainer hasMargin={false} style={styles.form}>
            <CustomText>{helpText}</CustomText>
            <PasswordFields passwords={this.state.passwords} onChange={this.type} labels={this.getLabels()} />
          </PanelContainer>
        </FormScroll>
        <PageLock ref={this.lock} />
      </ScreenView>
    );
  }
}

const styles = themedStyles(() => ({ form: { gap: 15 } }));
