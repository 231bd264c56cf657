import { Keyboard } from 'react-native';
import type { AlertOptions } from '#/app/CurrentScreen';
import { ScreensName } from '#/app/ScreensName';
import { Navigation } from '#/platform/navigation';
import { isAlike } from './isAlike';
import { forgetMistake } from './notices';
import { AlertDefaultConfigs } from './overlayConfigs';
import { OverlayOptions } from './overlayOptions';
import { isUnasked } from './unasked';

/**
 * Whether the alert comes from a page of the login dialog. Pages below it may also open alerts, when a late response
 * arrives.
 */
function isOfLogin(owner?: string): boolean {
  const open = Navigation.openScreens();
  const login = open.findIndex(({ name }) => name === ScreensName.loginModal);
  return login >= 0 && open.slice(login).some(({ id }) => id === owner);
}

let count = 0;
let newest: { readonly id: string; readonly options: AlertOptions } | undefined;

/**
 * Opens an alert, unless the same one is already open: after a double tap the customer would have to answer twice, and
 * its action would run twice.
 * @param owner the id of the page that opens the alert.
 */
export function openAlert(options: AlertOptions, owner?: string): void {
  if (newest && Navigation.isOpen(newest.id) && isAlike(newest.options, options)) return;
  forgetMistake();
  Keyboard.dismiss();
  const id = `alert${++count}`;
  newest = { id, options };
  void Navigation.showOverlay({
    id,
    name: ScreensName.overlays.alert,
    passProps: { ...AlertDefaultConfigs, ...options, isUnasked: isUnasked(), isOfLogin: isOfLogin(owner) },
    options: OverlayOptions.alert(),
  });
}

/** Called when an alert has been answered. From then on the same alert can be opened again. */
export function endAlert(id: string): void {
  if (newest?.id === id) newest = undefined;
}
