import type { ReactNode } from 'react';
import { View } from 'react-native';
import { FactRow, type FactLook } from './FactRow';
import type { Facts } from './facts';

interface Props {
  readonly facts: Facts;
  readonly look?: FactLook;
  /** Sets more space between the rows, for lists that have a page to themselves. */
  readonly isSpacious?: boolean;
}

/** Space between the rows. Rows with the look "dashes" are high enough without any. */
function gapOf(look: FactLook, isSpacious: boolean): number {
  if (look === 'dashes') return 0;
  return isSpacious ? 16 : 8;
}

/** The facts of a record, one below the other. */
export const FactList = ({ facts, look = 'line', isSpacious = false }: Props): ReactNode => (
  <View style={{ gap: gapOf(look, isSpacious) }}>
    {facts.map((fact, place) => fact && <FactRow key={place} fact={fact} look={look} />)}
  </View>
);
