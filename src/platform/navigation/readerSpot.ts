import type { GestureResponderEvent } from 'react-native';
import { leadReader } from '../leadReader';
import { isCovered } from './operations';
import { openPages } from './store';

/** Where readers stand on the page in front, as far as the app can know: phones don't tell. */
let spot: { readonly screen: string; readonly lead: () => void } | undefined;

function findFront(): string | undefined {
  const page = openPages().at(-1);
  return page?.screens[page.current]?.id;
}

export function noteSpot(screen: string, lead: () => void): void {
  spot = { screen, lead };
}

/** @param host the page or sheet in which it stands. Only pages get their readers back. */
export function notePressed(host: string | undefined, press?: GestureResponderEvent): void {
  const view = press?.currentTarget;
  if (host && typeof view === 'object' && host === findFront()) noteSpot(host, () => leadReader(view));
}

/** For a sheet that has gone: it had taken readers away. A page that has come up meanwhile speaks for itself. */
export function leadBack(): void {
  if (spot && !isCovered() && spot.screen === findFront()) spot.lead();
}
