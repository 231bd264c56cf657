import type { ReactNode } from 'react';
import { i18n } from '#/i18n';
import { PinHint, PinPanel } from './PinPanel';
import type { SecondPins } from './secondPins';

interface DynamicPinPanelProps {
  readonly isOn: boolean;
  readonly onChange: (changes: Partial<SecondPins>) => void;
}

export function DynamicPinPanel({ isOn, onChange }: DynamicPinPanelProps): ReactNode {
  const { otpPassword, dynamicSecondPinGuide, otpHint1 } = i18n.changeSecondPassword;
  return (
    <PinPanel
      title={otpPassword}
      guide={dynamicSecondPinGuide}
      isOn={isOn}
      onSwitch={(isDynamicOn) => onChange({ isDynamicOn })}
    >
      <PinHint text={otpHint1} />
    </PinPanel>
  );
}
