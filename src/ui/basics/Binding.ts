import { use, useLayoutEffect, useSyncExternalStore } from 'react';
import { READING_TIME } from '#/platform/doubleTap';
import { FrontContext } from '#/platform/navigation/Front';

const rests = new Set<object>();
const listeners = new Set<() => void>();

const tell = (): void => listeners.forEach((listener) => listener());

function subscribe(listener: () => void): () => void {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

/** Whether buttons take no press, because what stands before the customer binds him and he can't have read it. */
export const useBindingRest = (): boolean => useSyncExternalStore(subscribe, () => rests.size > 0);

/**
 * Stands in each page or sheet with a button that binds the customer, or loses what he has done. Buttons rest when it
 * comes up, and when what has covered it goes: the second of two slow taps was meant for what was there before.
 */
export function Binding(): null {
  const isInFront = use(FrontContext);
  useLayoutEffect(() => {
    if (!isInFront) return undefined;
    const rest = {};
    const end = (): void => {
      if (rests.delete(rest)) tell();
    };
    rests.add(rest);
    tell();
    const timer = setTimeout(end, READING_TIME);
    return () => {
      clearTimeout(timer);
      end();
    };
  }, [isInFront]);
  return null;
}
