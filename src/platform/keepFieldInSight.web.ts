import { isMotionReduced } from './reducedMotion';

/** Browsers scroll to a field themselves as soon as it gets the focus. */
export const keepFieldInSight =
  (_scroller: object): (() => void) =>
  () =>
    undefined;

export const bringIntoSight = (field: unknown): void =>
  (field as HTMLElement | null)?.scrollIntoView({
    block: 'nearest',
    behavior: isMotionReduced() ? 'instant' : 'smooth',
  });

export const leadToButton = (button: unknown): void => (button as HTMLElement | null)?.focus();
