import type { ReactNode } from 'react';
import { View } from 'react-native';
import { FactRow, type FactLook } from './FactRow';
import type { Facts } from './facts';

interface Props {
  readonly facts: Facts;
  readonly look?: FactLook;
  /** On a page of its own, not in a list. */
  readonly isSpacious?: boolean;
}

/** Rows with dashes are high enough by themselves. */
function gapOf(look: FactLook, isSpacious: boolean): number {
  if (look === 'dashes') return 0;
  return isSpacious ? 16 : 8;
}

/** What a record tells, one fact below the other. */
export const FactList = ({ facts, look = 'line', isSpacious = false }: Props): ReactNode => (
  <View style={{ gap: gapOf(look, isSpacious) }}>
    {facts.map((fact, place) => fact && <FactRow key={place} fact={fact} look={look} />)}
  </View>
);
