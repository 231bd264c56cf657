import { System } from '#/app/System';
import type { StatusBarOptions } from '#/platform/navigation';
import { Colors } from '#/theme/Colors';
import { CustomerColors } from '#/theme/CustomerColors';

/** Whether the status bar's clock and icons must be dark or light to be readable on the app's screens. */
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

/** For screens with the bank's colour at the top. */
export const getBrandStatusBarConfig = (): StatusBarOptions => ({
  style: 'light',
  backgroundColor: CustomerColors.depositAndCardsBackgroundColor,
});
