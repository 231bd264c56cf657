import { Keyboard } from 'react-native';
import type { AlertOptions } from '#/app/CurrentScreen';
import { ScreensName } from '#/app/ScreensName';
import { Navigation } from '#/platform/navigation';
import { isAlike } from '../sheets/isAlike';
import { forgetMistake } from './notices';
import { AlertDefaultConfigs } from './overlayConfigs';
import { OverlayOptions } from './overlayOptions';
import { isUnasked } from './unasked';

/** Whether a page of the login that is asked for again has opened it: what lies beneath may speak late. */
function isOfLogin(owner?: string): boolean {
  const open = Navigation.openScreens();
  const login = open.findIndex(({ name }) => name === ScreensName.loginModal);
  return login >= 0 && open.slice(login).some(({ id }) => id === owner);
}

let count = 0;
let newest: { readonly id: string; readonly options: AlertOptions } | undefined;

/**
 * A double tap asks once: the second alert would wait under the first, and do again what that has done.
 * @param owner the id of the page that opens it.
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

/** From its answer on the same alert may come again. */
export function endAlert(id: string): void {
  if (newest?.id === id) newest = undefined;
}
