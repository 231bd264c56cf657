import type { ReactNode } from 'react';
import { i18n } from '#/i18n';
import type { BaseScreen } from '#/kit/ui';
import { ProofStep, type ProofStepProps } from '../../proof/ProofStep';

interface RoadStepProps extends Omit<ProofStepProps, 'steps' | 'buttons'> {
  readonly screen: BaseScreen;
  readonly action: string;
  readonly onPress: () => void;
}

/** One step of a sign-up or a password reset (see `APP_STEPS.SIGNUP_RESET_PASSWORD`), with a button to cancel. */
export function RoadStep({ screen, action, onPress, ...step }: RoadStepProps): ReactNode {
  const { userInfo, ticketConfirm, finalInfo, cancel } = i18n.general;
  return (
    <ProofStep
      {...step}
      steps={[userInfo, ticketConfirm, i18n.accountInfoScreen.cardInfo, finalInfo]}
      buttons={[
        { text: action, onPress },
        { text: cancel, style: 'secondary', onPress: () => screen.navigationPop(true) },
      ]}
    />
  );
}
