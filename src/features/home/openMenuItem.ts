import type { ServerMenuItem } from '#/app/ServerMenuItem';
import { AppConstants, GeneralUtils, MenuUtils } from '#/kit/utils';

/** Widgets that ask for it open in the system's browser, everything else in the app. */
export function openMenuItem(
  item: ServerMenuItem,
  onPressExternalWidget: (item: ServerMenuItem) => unknown,
): void {
  if (item.viewType?.toUpperCase() === AppConstants.WIDGET.VIEW_TYPE_EXTERNAL) {
    onPressExternalWidget(item);
    return;
  }
  const screen = GeneralUtils.getCurrentScreen();
  if (screen) MenuUtils.onMenuItemPress(screen, item);
}
