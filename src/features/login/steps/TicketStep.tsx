import { useEffect, useRef, useState, type ReactNode } from 'react';
import { View } from 'react-native';
import { CustomButton, CustomButtonStyles, ModernFirstPasswordInput } from '#/kit/ui';
import { AccessibilityLabels } from '#/kit/utils';
import { FaceLoginOffer } from './FaceLoginOffer';
import type { Login, LoginState } from '../process/Login';
import { offersFaceLogin } from '../process/loginProofs';
import { stepStyles } from './stepStyles';

export interface TicketStepProps {
  readonly login: Login;
  readonly state: LoginState;
  readonly submitTitle: string;
  readonly onFaceLogin?: () => void;
  /** Shown in place of the button while a request is running. */
  readonly loader?: ReactNode;
  /** The bank's channel, such as internet banking, to which the renewed login belongs. */
  readonly channel?: string;
  readonly suggestOtpActivation?: boolean;
}

/** Asks for the code that the bank has sent by SMS, or that the phone's generator of one-time passwords shows. */
export function TicketStep(props: TicketStepProps): ReactNode {
  const {
    login,
    state,
    submitTitle,
    onFaceLogin = login.openFaceLogin,
    loader,
    channel,
    suggestOtpActivation,
  } = props;
  const { needsSms, isProven, wrongTickets } = state;
  const [ticket, setTicket] = useState('');
  const [hasButton, toggleConfirmButton] = useState(true);
  const input = useRef<ModernFirstPasswordInput>(null);

  useEffect(() => {
    if (!isProven) void input.current?.sendTicketIfOtpIsNotEnable();
    // Runs again only when the code must come by SMS, instead of from the generator of one-time passwords on this phone.
    // eslint-disable-next-line react-hooks/exhaustive-deps
  }, [needsSms]);

  useEffect(() => input.current?.resetSmsTicketStep(), [wrongTickets]);

  return (
    <View style={stepStyles.step}>
      <ModernFirstPasswordInput
        key={String(needsSms)}
        ref={input}
        type="ticket"
        forceShow={needsSms}
        isOnlyTicket={needsSms}
        channel={channel}
        suggestOtpActivation={suggestOtpActivation}
        toggleConfirmButton={toggleConfirmButton}
        endsFor={login.endsFor}
        onChangeText={setTicket}
      />
      {offersFaceLogin() && <FaceLoginOffer onPress={onFaceLogin} />}
      {loader ||
        (hasButton && (
          <CustomButton
            title={submitTitle}
            testID={AccessibilityLabels.CONFIRM_BUTTON}
            backgroundStyles={[CustomButtonStyles.primary, CustomButtonStyles.fullWidth]}
            onPress={() => login.submitTicket(ticket, input.current?.isGenerated())}
          />
        ))}
    </View>
  );
}
