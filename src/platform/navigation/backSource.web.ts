import { pressBack } from './backButton';

const AHEAD = { isAppPage: true };

const isAhead = (): boolean => (history.state as typeof AHEAD | null)?.isAppPage === true;

/**
 * Makes Escape and the browser's back button act like a phone's back button. The app keeps one extra entry in the
 * browser's history and returns to it after each press. Neither entry says anything about the screens. Browsers skip
 * entries added before the customer has touched the page, so the first touch or key adds it.
 */
export function listenToBackButton(): () => void {
  const stepAhead = () => {
    if (!isAhead()) history.pushState(AHEAD, '');
  };
  let isPressed = false;
  // Back listeners are called only once the browser has returned to the extra history entry that the app keeps. If a
  // listener left the web page earlier, the return still under way would bring the page back.
  const onPopState = () => {
    if (!isAhead()) {
      isPressed = true;
      history.forward();
    } else if (isPressed) {
      isPressed = false;
      if (!pressBack()) history.go(-2);
    }
  };
  const onKeyDown = (event: KeyboardEvent) => {
    if (event.key === 'Escape' && !event.isComposing && !event.repeat) pressBack();
  };
  window.addEventListener('pointerdown', stepAhead, true);
  window.addEventListener('keydown', stepAhead, true);
  // Listens in the capture phase, because text fields stop the propagation of key events.
  window.addEventListener('keydown', onKeyDown, true);
  window.addEventListener('popstate', onPopState);
  return () => {
    window.removeEventListener('pointerdown', stepAhead, true);
    window.removeEventListener('keydown', stepAhead, true);
    window.removeEventListener('keydown', onKeyDown, true);
    window.removeEventListener('popstate', onPopState);
  };
}
