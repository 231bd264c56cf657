import type { ReactNode } from 'react';
import { ScreensName } from '#/app/ScreensName';
import { i18n } from '#/i18n';
import { BaseScreen } from '#/kit/ui';
import { AppConstants, Services } from '#/kit/utils';
import { TicketFields } from '../../proof/TicketFields';
import { openStep, type RoadProps, sendTicket, serviceInfoOf, tellRefusal } from './road';
import { RoadStep } from './RoadStep';

interface State {
  readonly ticketNumber: string;
}

/** The customer proves by a code that he has the phone whose number the bank knows. */
export class ValidateTicketForm extends BaseScreen<RoadProps, State> {
  override state: State = { ticketNumber: '' };
  /**
   * The code that the bank has accepted. It accepts each code once, so the code isn't sent again when the customer
   * comes back from the next step.
   */
  private acceptedTicket?: string;

  private readonly validate = async (): Promise<void> => {
    const { ticketNumber: ticket } = this.state;
    if (!ticket) {
      this.showMistake(i18n.exceptions.login.invalid_ticket);
      return;
    }
    const { road } = this.props;
    if (ticket !== this.acceptedTicket) {
      const answer = await this.veil(
        () => Services.validateTicket({ ticket, serviceInfo: serviceInfoOf(road) }),
        (error) => tellRefusal(this, error, 'exceptions.login'),
      );
      if (!answer) return;
      this.acceptedTicket = ticket;
    }
    openStep(this, {
      screenName: ScreensName.signupAndForgetPassword.validateCardForm,
      passProps: { road },
    });
  };

  private readonly sendAgain = async (): Promise<boolean> => {
    const answer = await this.veil(
      () => sendTicket(this.props.road),
      (error) => tellRefusal(this, error),
    );
    return answer !== undefined;
  };

  override render(): ReactNode {
    return (
      <RoadStep
        screen={this}
        step={AppConstants.APP_STEPS.SIGNUP_RESET_PASSWORD.GET_USER_SENT_TICKET}
        action={i18n.general.confirm}
        onPress={() => void this.validate()}
      >
        <TicketFields
          mobileNumber={this.props.road.userMobileNumber}
          ticket={this.state.ticketNumber}
          onChange={(ticketNumber) => this.setState({ ticketNumber })}
          onSendAgain={this.sendAgain}
        />
      </RoadStep>
    );
  }
}
