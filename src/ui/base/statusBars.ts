import { System } from '#/app/System';
import type { StatusBarOptions } from '#/platform/navigation';
import { Colors } from '#/theme/Colors';
import { CustomerColors } from '#/theme/CustomerColors';

/** Clock and signs of the status bar, readable on the screens of the current display. */
export const displayStyle = (): 'dark' | 'light' =>
  System.getInstance().themeConfig.displaySetting === 'DARK' ? 'light' : 'dark';

export const getStatusBarConfigs = ({
  style = displayStyle(),
  backgroundColor = Colors.screenBackgroundColor,
  drawBehind = false,
}: StatusBarOptions): StatusBarOptions => ({ style, backgroundColor, drawBehind, visible: true });

export const getTransparentStatusBarConfig = (): StatusBarOptions => ({
  style: displayStyle(),
  backgroundColor: Colors.screenBackgroundColor,
  drawBehind: true,
});

/** For screens whose top stands on the bank's colour. */
export const getBrandStatusBarConfig = (): StatusBarOptions => ({
  style: 'light',
  backgroundColor: CustomerColors.depositAndCardsBackgroundColor,
});
