import { useLayoutEffect } from 'react';

/** In milliseconds. By then the loading overlay has closed and given up the focus. */
const GONE = 100;

/**
 * Returns the focus to the element that had it before a loading overlay opened. Otherwise screen readers would start at
 * the top of the page after each wait.
 */
export function useFocusBehind(isVeiled: boolean): void {
  useLayoutEffect(() => {
    if (!isVeiled) return undefined;
    let last = document.activeElement;
    // Notes the focused element. A page may open together with its loading overlay and get the focus before the overlay
    // takes it.
    const follow = ({ target }: FocusEvent): void => {
      if (target instanceof Element && !target.querySelector('[aria-modal]')) last = target;
    };
    document.addEventListener('focusin', follow);
    return () => {
      document.removeEventListener('focusin', follow);
      setTimeout(() => {
        // Don't focus text fields again: that would open the keyboard.
        if (!(last instanceof HTMLElement) || last.matches('input, textarea')) return;
        if (document.activeElement === document.body) last.focus({ preventScroll: true });
      }, GONE);
    };
  }, [isVeiled]);
}
