import { useEffect, useLayoutEffect, useRef } from 'react';
import type { Arrival } from './useArrival';

const elementOf = (view: unknown): HTMLElement => view as HTMLElement;

/**
 * Gives a page that has come to the front the focus, so that readers say its title and the next Tab begins there.
 * A page that was covered gets it back where it was.
 */
export function useArrival({ place, title, isPageFront, isCurrent }: Arrival): void {
  const isFront = isPageFront && isCurrent;
  const last = useRef<HTMLElement>(null);

  useLayoutEffect(() => {
    if (!isFront) return undefined;
    const element = elementOf(place.current);
    return () => {
      const { activeElement: focused } = document;
      last.current = focused instanceof HTMLElement && element.contains(focused) ? focused : null;
    };
  }, [isFront, place]);

  // Later than the layout, which still keeps the page out of reach. Who chooses a tab stays on the tab.
  useEffect(() => {
    const focused = document.activeElement;
    // The browser takes it from a covered page only when it draws.
    if (!isFront || !(focused === document.body || focused?.closest('[inert]'))) return;
    const target = last.current ?? elementOf(title.current ?? place.current);
    if (!last.current) {
      target.tabIndex = -1;
      target.style.outline = 'none';
    }
    target.focus({ preventScroll: true });
  }, [isFront, place, title]);
}
