import { i18n } from '#/i18n';
import { State, type StateInquiryDetails } from '#/models/CustomerState';
import type { SignUpMethod } from '#/utils/login/signUpMethods';
import { getBankName } from '#/utils/banks/bankName';
import { type Advice, ChooseMethodScreen } from './ChooseMethodScreen';
import { fillNote } from './fillNote';

/** Asks by which method the customer wants to get a login for one of the bank's channels. */
export class ChooseSignUpMethod extends ChooseMethodScreen {
  protected readonly action = 'signup';
  protected readonly fittingState = State.SIGN_UP;

  protected describe(method: SignUpMethod): string {
    const { signUpWithNationalIdAndBankCard, signUpWithAuthentication } = i18n.digitalSigning.signUpMethods;
    return method === 'card' ? signUpWithNationalIdAndBankCard : signUpWithAuthentication;
  }

  protected advise(details: StateInquiryDetails): Advice {
    const { RESET_PASSWORD, inaugurateDepositErrorText, inaugurateDepositTitle } = i18n.digitalSigning;
    if (details.state !== State.RESET_PASSWORD) {
      return {
        text: inaugurateDepositErrorText.replaceAll('%bankName%', getBankName),
        button: inaugurateDepositTitle,
        open: this.navigateToInaugurateDeposit,
      };
    }
    return {
      text: fillNote(
        i18n.login.hasBeenRegisteredBeforeNote,
        RESET_PASSWORD,
        this.props.SELECTED_CHANNEL_TITLE,
      ),
      button: i18n.login.changePassword,
      isGood: true,
      open: () => this.openSignUpCustomer('forget', details),
    };
  }
}
