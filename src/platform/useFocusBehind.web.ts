import { useLayoutEffect } from 'react';

/** By then the browser's window is gone, with the focus that it had taken. */
const GONE = 100;

/** Gives the focus back to what had it before a veil came: otherwise readers begin at the top after each wait. */
export function useFocusBehind(isVeiled: boolean): void {
  useLayoutEffect(() => {
    if (!isVeiled) return undefined;
    let last = document.activeElement;
    // A page may come up together with its veil, and takes the focus first.
    const follow = ({ target }: FocusEvent): void => {
      if (target instanceof Element && !target.querySelector('[aria-modal]')) last = target;
    };
    document.addEventListener('focusin', follow);
    return () => {
      document.removeEventListener('focusin', follow);
      setTimeout(() => {
        // A field would bring the keyboard up again.
        if (!(last instanceof HTMLElement) || last.matches('input, textarea')) return;
        if (document.activeElement === document.body) last.focus({ preventScroll: true });
      }, GONE);
    };
  }, [isVeiled]);
}
