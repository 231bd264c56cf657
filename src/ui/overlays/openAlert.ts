import { Keyboard } from 'react-native';
import type { AlertOptions } from '#/app/CurrentScreen';
import { ScreensName } from '#/app/ScreensName';
import { Navigation } from '#/platform/navigation';
import { isAlike } from '../sheets/isAlike';
import { forgetMistake } from './notices';
import { AlertDefaultConfigs } from './overlayConfigs';
import { OverlayOptions } from './overlayOptions';
import { isUnasked } from './unasked';

let count = 0;
let newest: { readonly id: string; readonly options: AlertOptions } | undefined;

/** A double tap asks once: the second alert would wait under the first, and do again what that has done. */
export function openAlert(options: AlertOptions): void {
  if (newest && Navigation.isOpen(newest.id) && isAlike(newest.options, options)) return;
  forgetMistake();
  Keyboard.dismiss();
  const id = `alert${++count}`;
  newest = { id, options };
  void Navigation.showOverlay({
    id,
    name: ScreensName.overlays.alert,
    passProps: { ...AlertDefaultConfigs, ...options, isUnasked: isUnasked() },
    options: OverlayOptions.alert(),
  });
}

/** From its answer on the same alert may come again. */
export function endAlert(id: string): void {
  if (newest?.id === id) newest = undefined;
}
