import { isRTL } from './direction';
import { phoneWidth } from './phoneWidth';
import type { Motion, Motions, ScreenOptions } from './types';

const ENTER = 300;
const LEAVE = 200;

/** A page that isn't moving. Properties that a motion leaves out keep these values. */
export const REST = { alpha: 1, x: 0, y: 0, scale: 1 } as const;

export const CURVES = { enter: [0.2, 0.8, 0.2, 1], leave: [0.4, 0, 1, 1] } as const;

export function motionsOf(transition: ScreenOptions['transition'], kind: 'push' | 'pop' | 'reset'): Motions {
  if (typeof transition === 'object') return transition[kind] ?? {};
  if (kind === 'reset') return {};
  return transition === 'modal' ? modal(kind) : slide(kind);
}

function slide(kind: 'push' | 'pop'): Motions {
  const aside = phoneWidth() * (isRTL() ? -1 : 1);
  return kind === 'push'
    ? { entering: { x: [aside, 0], duration: ENTER }, leaving: { x: [0, -aside / 3], duration: ENTER } }
    : { entering: { x: [-aside / 3, 0], duration: LEAVE }, leaving: { x: [0, aside], duration: LEAVE } };
}

function modal(kind: 'push' | 'pop'): Motions {
  const below = phoneWidth() * 2.2;
  return kind === 'push'
    ? { entering: { y: [below, 0], duration: ENTER } }
    : { leaving: { y: [0, below], duration: LEAVE, curve: 'leave' } };
}

/** The same transition with a fade instead of movement, for people whom moving pictures make unwell. */
export function calm(motion: Motion, leaving: boolean): Motion {
  const alpha = motion.alpha ?? (leaving ? [1, 0] : [0, 1]);
  return { alpha, duration: Math.min(motion.duration, LEAVE), curve: motion.curve };
}
