import type { ReactNode } from 'react';
import { SlidingAction, SlidingRow, type SlidingRowProps } from './SlidingRow';

export interface SwipeRowProps extends Pick<SlidingRowProps, 'children' | 'hasHint' | 'cornerRadius'> {
  /** Tells screen readers what the button beside the row does. */
  readonly label: string;
  readonly onDelete: () => void;
}

/** A row that the customer slides aside to reach a button that deletes it. */
export const SwipeRow = ({ label, onDelete, ...row }: SwipeRowProps): ReactNode => (
  <SlidingRow {...row} actions={<SlidingAction label={label} onPress={onDelete} />} />
);
