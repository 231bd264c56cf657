import { pressBack } from './backButton';

const AHEAD = { isAppPage: true };

const isAhead = (): boolean => (history.state as typeof AHEAD | null)?.isAppPage === true;

/**
 * Escape and the browser's back button act as the phone's. The app keeps one entry ahead of its real one and
 * returns to it after each press; neither holds anything about the screens. Browsers skip entries that were
 * added without a touch of the page, so the first touch adds it.
 */
export function listenToBackButton(): () => void {
  const stepAhead = () => {
    if (!isAhead()) history.pushState(AHEAD, '');
  };
  let isPressed = false;
  // The app hears of a press only when it is ahead again: a page that it then leaves for good would be called
  // back by a return still under way.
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
  // On the way down: text fields let no key press out.
  window.addEventListener('keydown', onKeyDown, true);
  window.addEventListener('popstate', onPopState);
  return () => {
    window.removeEventListener('pointerdown', stepAhead, true);
    window.removeEventListener('keydown', stepAhead, true);
    window.removeEventListener('keydown', onKeyDown, true);
    window.removeEventListener('popstate', onPopState);
  };
}
