import { startTransition, useEffect, useState } from 'react';
import { afterInteractions } from '../afterInteractions';

const FIRST_TURN = 1500;
const TURN = 500;

/**
 * Tells when a tab's screen is to be drawn: the one in front at once, the others one after the other, once it has
 * loaded and leaves time for them. What `waits` is drawn when it comes to the front.
 */
export function useTurn(isCurrent: boolean, place: number, waits = false): boolean {
  const [isDue, setDue] = useState(isCurrent);
  if (isCurrent && !isDue) setDue(true);
  useEffect(() => {
    if (isDue || waits) return undefined;
    let cancel = () => clearTimeout(timer);
    const timer = setTimeout(
      () => (cancel = afterInteractions(() => startTransition(() => setDue(true)))),
      FIRST_TURN + place * TURN,
    );
    return () => cancel();
  }, [isDue, waits, place]);
  return isDue || isCurrent;
}
