import { Component, createRef, type ReactNode } from 'react';
import { System } from '#/app/System';
import { i18n } from '#/i18n';
import {
  CountDownTimer,
  CustomButton,
  CustomButtonStyles,
  CustomText,
  OtpSmsInput,
  showInfo,
} from '#/kit/ui';
import { StringUtils } from '#/kit/utils';
import { Icons } from '#/theme/Icons';
import { describeMobileNumber } from '#/utils/text/identityNumbers';

interface TicketFieldsProps {
  readonly mobileNumber: string;
  readonly ticket: string;
  readonly onChange: (ticket: string) => void;
  /** Resolves to true when another code is on its way. Otherwise the customer has been told why not. */
  readonly onSendAgain: () => Promise<boolean>;
}

function describeWait(seconds: number): string {
  const { sendTicketCounter, sendTicketAgain } = i18n.login;
  if (seconds === 0) return sendTicketAgain;
  return sendTicketCounter.replaceAll('%COUNTER%', () => StringUtils.localizeNumbers(`00:${seconds}`));
}

/** The field for the code that the bank has sent to a phone, and a button that asks for another one. */
export class TicketFields extends Component<TicketFieldsProps, { readonly canSendAgain: boolean }> {
  override state = { canSendAgain: false };

  private readonly input = createRef<OtpSmsInput>();
  private readonly timer = createRef<CountDownTimer>();

  override componentDidMount(): void {
    this.timer.current?.start();
  }

  private readonly sendAgain = async (): Promise<void> => {
    const { ticket: old } = this.props;
    if (!(await this.props.onSendAgain())) return;
    showInfo(i18n.general.sendTicketAgainSuccess);
    this.setState({ canSendAgain: false });
    this.timer.current?.start();
    this.input.current?.restartListener(old);
  };

  override render(): ReactNode {
    const { mobileNumber, ticket, onChange } = this.props;
    const { timeout, length } = System.getInstance().mivoServerConfigs.ticket;
    const number = describeMobileNumber(mobileNumber);
    return (
      <>
        <CustomText>{i18n.login.enterTheTicketNumber.replaceAll('%USER_MOBILE%', () => number)}</CustomText>
        <OtpSmsInput
          ref={this.input}
          value={ticket}
          onChangeText={onChange}
          placeholder={i18n.paymentScreen.constraints.ticket}
          required
          icon={Icons.lock}
          keyboardType="numeric"
          number
          secureTextEntry
          maxLength={length}
          isReadonly
        />
        {/* The timer runs for one more second, in which the text already says that a new code can be requested. */}
        <CountDownTimer
          ref={this.timer}
          seconds={timeout + 1}
          describe={(seconds) => describeWait(Math.max(0, seconds - 1))}
          onFinish={() => this.setState({ canSendAgain: true })}
        />
        <CustomButton
          title={i18n.general.sendTicketAgain}
          backgroundStyles={[CustomButtonStyles.secondary, CustomButtonStyles.fullWidth]}
          textStyles={CustomButtonStyles.textSecondary}
          disable={!this.state.canSendAgain}
          onPress={() => void this.sendAgain()}
        />
      </>
    );
  }
}
