import { useEffect, useLayoutEffect, useRef } from 'react';
import { focusText } from '../leadReader.web';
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

  // Later than the layout, which still keeps the page out of reach.
  useEffect(() => {
    if (!isFront) return undefined;
    const arrive = (): void => {
      const focused = document.activeElement;
      // The browser takes it from a covered page only when it draws. Who chooses a tab stays on the tab.
      if (focused !== document.body && !focused?.closest('[inert]')) return;
      if (last.current) last.current.focus({ preventScroll: true });
      else focusText(elementOf(title.current ?? place.current));
    };
    const look = (): void => {
      const cover = elementOf(place.current).closest('[inert]');
      if (cover) changes.observe(cover, { attributeFilter: ['inert'] });
      else arrive();
    };
    // The sheet that has led here may still be on its way out.
    const changes = new MutationObserver(() => {
      changes.disconnect();
      look();
    });
    look();
    return () => changes.disconnect();
  }, [isFront, place, title]);
}
