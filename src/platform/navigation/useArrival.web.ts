import { useEffect, useLayoutEffect, useRef } from 'react';
import { focusText } from '../leadReader.web';
import { sayAloud } from '../sayAloud.web';
import type { Arrival } from './useArrival';

/** How often it is looked whether a veil is gone, in milliseconds. Its own page has the focus back by then. */
const LOOK = 200;

/** The focus of a window that lies over all is on the window itself, or on what holds it. */
const isVeil = (focused: Element | null): boolean =>
  focused !== document.body &&
  Boolean(focused?.closest('[aria-modal]') ?? focused?.querySelector('[aria-modal]'));

const elementOf = (view: unknown): HTMLElement => view as HTMLElement;

/**
 * Gives a page that has come to the front the focus, so that readers say its title and the next Tab begins there.
 * A page that was covered gets it back where it was.
 */
export function useArrival({ place, title, name, isPageFront, isCurrent }: Arrival): void {
  const isFront = isPageFront && isCurrent;
  const last = useRef<HTMLElement>(null);
  const latestName = useRef(name);
  latestName.current = name;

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
    let timer: ReturnType<typeof setTimeout> | undefined;
    const arrive = (): void => {
      const focused = document.activeElement;
      // The veil of the page before gives it to nobody when it goes.
      if (isVeil(focused)) {
        timer = setTimeout(look, LOOK);
        return;
      }
      // The browser takes it from a covered page only when it draws. Who chooses a tab stays on the tab.
      if (focused !== document.body && !focused?.closest('[inert]')) return;
      if (last.current) last.current.focus({ preventScroll: true });
      else {
        focusText(elementOf(title.current ?? place.current));
        if (!title.current && latestName.current) sayAloud(latestName.current);
      }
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
    return () => {
      clearTimeout(timer);
      changes.disconnect();
    };
  }, [isFront, place, title]);
}
