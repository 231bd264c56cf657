import type { ReactNode } from 'react';
import { type DigitalSignCallbacks, DigitalSignComponent } from './DigitalSignComponent';
import { LOGIN_CONSTRAINTS } from './loginProofs';
import { TicketComponent } from './TicketComponent';

export type { DigitalSignCallbacks };

export interface TwoFactorStepProps {
  readonly constraint: string | undefined;
  readonly onTicketSubmit: (ticket: string) => void;
  readonly onDigitalSignSubmit: (callbacks: DigitalSignCallbacks) => void;
}

export function TwoFactorStep({
  constraint,
  onTicketSubmit,
  onDigitalSignSubmit,
}: TwoFactorStepProps): ReactNode {
  if (constraint === LOGIN_CONSTRAINTS.TICKET) return <TicketComponent onSubmit={onTicketSubmit} />;
  if (constraint === LOGIN_CONSTRAINTS.DIGITAL_SIGNATURE) {
    return <DigitalSignComponent onSubmit={onDigitalSignSubmit} />;
  }
  return null;
}
