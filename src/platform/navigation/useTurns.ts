import { startTransition, useEffect, useState } from 'react';
import { afterInteractions } from '../afterInteractions';
import type { Page } from './store';

const FIRST_TURN = 1000;
const TURN = 300;

interface Turns {
  /** Place of the screen in sight. */
  readonly shown: number;
  readonly isDrawn: (place: number) => boolean;
}

/**
 * Tells which screens of a page are drawn. The tabs behind the first one follow one after the other, once it has
 * loaded and leaves time for them. Whoever is faster sees his press answered before the new screen is drawn. What
 * `waits` is drawn only when it is chosen.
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
    // A covered home leaves its tabs alone: the session may have ended.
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
