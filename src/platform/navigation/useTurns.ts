import { startTransition, useEffect, useState } from 'react';
import { afterInteractions } from '../afterInteractions';
import type { Page } from './store';

const FIRST_TURN = 1000;
const TURN = 300;

interface Turns {
  /** Index of the visible screen. */
  readonly shown: number;
  readonly isDrawn: (place: number) => boolean;
}

/**
 * Tells which tabs' screens of a page to render. The selected one comes first. The others follow one by one while the
 * app is idle, except those that `waits` marks: they wait until they are selected. If the customer selects a tab that
 * isn't rendered yet, the tab bar responds first, and then the screen renders.
 */
export function useTurns({ screens, current }: Page, isFront: boolean): Turns {
  const [drawn, setDrawn] = useState<readonly number[]>([current]);
  const [ready, setReady] = useState(current);
  const isReady = drawn.includes(current);
  if (isReady && ready !== current) setReady(current);
  useEffect(() => {
    if (isReady) return undefined;
    let timer: ReturnType<typeof setTimeout> | undefined;
    const frame = requestAnimationFrame(
      () => (timer = setTimeout(() => setDrawn((places) => [...places, current]), 0)),
    );
    return () => {
      cancelAnimationFrame(frame);
      clearTimeout(timer);
    };
  }, [isReady, current]);

  const next = screens.findIndex(({ options }, place) => !drawn.includes(place) && !options.bottomTab?.waits);
  const isFirst = drawn.length === 1;
  useEffect(() => {
    // Don't render further tabs while another page covers this one: the session may have ended.
    if (next < 0 || !isFront) return undefined;
    const add = (places: readonly number[]) => (places.includes(next) ? places : [...places, next]);
    let cancel = () => clearTimeout(timer);
    const timer = setTimeout(
      () => (cancel = afterInteractions(() => startTransition(() => setDrawn(add)))),
      isFirst ? FIRST_TURN : TURN,
    );
    return () => cancel();
  }, [next, isFirst, isFront]);
  return { shown: isReady ? current : ready, isDrawn: (place) => drawn.includes(place) };
}
