import type { ServerMenuItem } from '#/app/ServerMenuItem';
import { AppConstants, GeneralUtils, MenuUtils } from '#/kit/utils';

/**
 * Opens a partner's widget by `onPressExternalWidget` if the bank marks it as external, and any other menu entry in the
 * usual way.
 */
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
