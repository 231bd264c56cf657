import { i18n } from '#/i18n';
import { State, type StateInquiryDetails } from '#/models/CustomerState';
import type { SignUpMethod } from '#/utils/login/signUpMethods';
import { getBankName } from '#/utils/banks/bankName';
import { type Advice, ChooseMethodScreen } from './ChooseMethodScreen';
import { fillNote } from './fillNote';

/** Asks by which method the customer wants to replace his forgotten password for one of the bank's channels. */
export class ChooseResetPasswordMethod extends ChooseMethodScreen {
  protected readonly action = 'forget';
  protected readonly fittingState = State.RESET_PASSWORD;

  protected describe(method: SignUpMethod): string {
    const texts = i18n.digitalSigning.resetPasswordMethods;
    return method === 'card'
      ? texts.resetPasswordWithNationalIdAndBankCard
      : texts.resetPasswordWithAuthentication;
  }

  /**
   * Offers a login to a customer who has a deposit, and a deposit to everybody else. The same screen opens for both,
   * since it asks the bank again what he needs.
   */
  protected advise({ state }: StateInquiryDetails): Advice {
    const { SIGN_UP, resetPasswordErrorText, inaugurateDepositErrorText, inaugurateDepositTitle } =
      i18n.digitalSigning;
    const hasDeposit = state === State.SIGN_UP;
    return {
      text: hasDeposit
        ? fillNote(resetPasswordErrorText, SIGN_UP, this.props.SELECTED_CHANNEL_TITLE)
        : inaugurateDepositErrorText.replaceAll('%bankName%', getBankName),
      button: hasDeposit ? SIGN_UP : inaugurateDepositTitle,
      open: this.navigateToInaugurateDeposit,
    };
  }
}
