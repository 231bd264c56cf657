import type { ReactNode } from 'react';
import { ScrollView } from 'react-native';
import { PanelContainer, ScreenView } from '#/kit/ui';
import type { FooterButton } from '#/ui/screen/ScreenView';
import { themedStyles } from '#/ui/styles/themedStyles';

export interface ProofStepProps {
  /** That of the opening when absent. */
  readonly title?: string;
  /** Titles of all steps of the road. */
  readonly steps: readonly string[];
  readonly step: number;
  readonly buttons: readonly FooterButton[];
  /** In one panel. */
  readonly children: ReactNode;
}

/** One step of a road on which somebody proves who he is: how far he has come, and what he does here. */
export const ProofStep = ({ title, steps, step, buttons, children }: ProofStepProps): ReactNode => (
  <ScreenView
    title={title}
    paddingHorizontal={0}
    steps={steps.map((title) => ({ title }))}
    currentStep={step}
    footerButtons={buttons}
  >
    <ScrollView keyboardShouldPersistTaps="handled" showsVerticalScrollIndicator={false}>
      <PanelContainer style={styles.panel}>{children}</PanelContainer>
    </ScrollView>
  </ScreenView>
);

const styles = themedStyles(() => ({ panel: { gap: 15 } }));
