import type { GestureResponderEvent } from 'react-native';
import { leadReader } from '../leadReader';
import { isCovered } from './operations';
import { openPages } from './store';

/**
 * Where the screen reader's focus was on the page in front. Phones don't tell, so the app remembers the last view that
 * was pressed or focused.
 */
let spot: { readonly screen: string; readonly lead: () => void } | undefined;

function findFront(): string | undefined {
  const page = openPages().at(-1);
  return page?.screens[page.current]?.id;
}

export function noteSpot(screen: string, lead: () => void): void {
  spot = { screen, lead };
}

/** @param host the page or sheet that contains the pressed view. Only views on the page in front are remembered. */
export function notePressed(host: string | undefined, press?: GestureResponderEvent): void {
  const view = press?.currentTarget;
  if (host && typeof view === 'object' && host === findFront()) noteSpot(host, () => leadReader(view));
}

/**
 * Moves the screen reader's focus back to the page after a sheet has closed. Does nothing if another page has come to
 * the front, since that focuses its own title.
 */
export function leadBack(): void {
  if (spot && !isCovered() && spot.screen === findFront()) spot.lead();
}
