import type { ReactNode } from 'react';
import { View } from 'react-native';

export interface SpacerProps {
  readonly orientation?: 'VERTICAL' | 'HORIZONTAL';
  /** Size in points. Without it the spacer takes all free space. */
  readonly space?: number;
}

export function Spacer({ orientation, space }: SpacerProps): ReactNode {
  if (space === undefined) return <View style={{ flex: 1 }} />;
  return <View style={orientation === 'VERTICAL' ? { height: space } : { width: space }} />;
}
