import { createRef, type ReactNode } from 'react';
import { ScrollView } from 'react-native';
import { ScreensName } from '#/app/ScreensName';
import { i18n } from '#/i18n';
import { ActionList, BaseScreen, CertificateComponent, PanelContainer, ScreenView } from '#/kit/ui';
import type { StateInquiryDetails } from '#/models/CustomerState';
import { Icons } from '#/theme/Icons';
import type { ActionListItem } from '#/ui/sheets/ActionList';
import { type ActionType, getSignUpMethods, type SignUpMethod } from '#/utils/login/signUpMethods';
import { inquireState } from './inquireState';
import { nameChannel, openCardForm } from './roads';
import { tellOfState } from './StateNotice';

interface ChooseMethodProps {
  readonly SELECTED_CHANNEL: string;
  readonly SELECTED_CHANNEL_TITLE: string;
  readonly onlyStaticPin?: boolean;
}

/**
 * The notice for somebody who chose the wrong thing, such as a sign-up though he has only forgotten his password, and
 * what its button opens.
 */
export interface Advice {
  readonly text: string;
  readonly button: string;
  readonly isGood?: boolean;
  readonly open: () => void;
}

/** Asks how the customer wants to prove who he is. */
export abstract class ChooseMethodScreen extends BaseScreen<ChooseMethodProps> {
  protected abstract readonly action: ActionType;
  /**
   * The state in which a customer must be at the bank to continue here, such as 'SIGN_UP' if he still needs a login.
   * The names are the bank's.
   */
  protected abstract readonly fittingState: string;
  protected abstract describe(method: SignUpMethod): string;
  protected abstract advise(details: StateInquiryDetails): Advice;

  private readonly certificate = createRef<CertificateComponent>();

  private readonly onNationalIdAndBankCardPress = (): void => {
    const { SELECTED_CHANNEL: name, SELECTED_CHANNEL_TITLE: title, onlyStaticPin } = this.props;
    openCardForm({ action: this.action, channel: { name, title }, onlyStaticPin });
  };

  private readonly onCertificateChecked = async (): Promise<void> => {
    const details = await this.veil(inquireState);
    if (!details) return;
    if (details.state === this.fittingState) this.openSignUpCustomer(this.action, details);
    else await this.giveAdvice(this.advise(details));
  };

  private async giveAdvice({ open, ...notice }: Advice): Promise<void> {
    if (await tellOfState(notice)) open();
  }

  protected openSignUpCustomer(action: ActionType, details: StateInquiryDetails): void {
    const { SELECTED_CHANNEL: selectedChannel } = this.props;
    const { signUp, forgetPassword } = i18n.login;
    const isResetPassword = action === 'forget';
    this.navigateTo({
      screenName: ScreensName.defineCustomer.signUpCustomer,
      title: `${isResetPassword ? forgetPassword : signUp} ${nameChannel(selectedChannel)}`,
      passProps: {
        selectedChannel,
        stateInquiryDetailsObject: details,
        ...(isResetPassword && { isResetPassword }),
      },
    });
  }

  protected readonly navigateToInaugurateDeposit = (): void =>
    this.navigateTo({
      screenName: ScreensName.defineCustomer.enrollment,
      title: i18n.digitalSigning.inaugurateDeposit,
    });

  private readonly toItem = (method: SignUpMethod): ActionListItem => ({
    text: this.describe(method),
    icon: method === 'card' ? Icons.identity : Icons.authentication,
    onPress:
      method === 'card'
        ? this.onNationalIdAndBankCardPress
        : () => this.certificate.current?.checkEnrollment(),
  });

  override render(): ReactNode {
    return (
      <ScreenView>
        <ScrollView>
          <PanelContainer hasMargin={false} paddingHorizontal={5} paddingVertical={5}>
            <ActionList useArrow actionList={getSignUpMethods(this.action).map(this.toItem)} />
          </PanelContainer>
        </ScrollView>
        <CertificateComponent
          ref={this.certificate}
          isDefineCustomer
          onCertificateChecked={() => void this.onCertificateChecked()}
        />
      </ScreenView>
    );
  }
}
