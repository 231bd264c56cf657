import { Platform } from 'react-native';
import { i18n } from '#/i18n';
import { SessionManager } from '#/network/SessionManager';
import { openMenu } from '../sheets/ActionListModal';
import { GeneralUtils } from '#/utils/GeneralUtils';
import { AppConstants } from '#/app/AppConstants';
import { System } from '#/app/System';
import { DisplaySetting } from '#/app/ThemeConfigs';
import { restartWithSettings } from './restartWithSettings';

const changeDisplay = (display: DisplaySetting): void =>
  void restartWithSettings([[AppConstants.ASYNC_STORAGE_KEYS.DISPLAY_SETTING, display]]);

/**
 * A change between the light and the dark display restarts the app and ends the session, so a logged-in customer is
 * asked first. On iOS everybody is asked, since the app closes.
 */
function chooseDisplay(display: DisplaySetting): void {
  const { title, alertIOS, alertAndroid } = i18n.settingMenus.displaySetting;
  const isIOS = Platform.OS === 'ios';
  if (!isIOS && !SessionManager.isLogin()) {
    changeDisplay(display);
    return;
  }
  GeneralUtils.getCurrentScreen()?.showAlert({
    title: isIOS ? title : i18n.general.alert,
    message: isIOS ? alertIOS : alertAndroid,
    buttons: [
      { text: i18n.general.confirm, style: 'primary', onPress: () => changeDisplay(display) },
      { text: i18n.general.cancel, style: 'default' },
    ],
  });
}

/**
 * Whether to offer the display menu. If the bank no longer offers the dark display, customers who use it must be able
 * to leave it.
 */
export const hasOtherDisplay = (): boolean => {
  const { clientFeatures, themeConfig } = System.getInstance();
  return clientFeatures.darkModeEnabled === true || themeConfig.displaySetting === DisplaySetting.DARK;
};

export function openDisplayMenu(): void {
  const { title, light, dark } = i18n.settingMenus.displaySetting;
  const { displaySetting } = System.getInstance().themeConfig;
  openMenu(
    title,
    [[DisplaySetting.LIGHT, light] as const, [DisplaySetting.DARK, dark] as const].map(([display, text]) => ({
      text,
      active: display === displaySetting,
      onPress: () => chooseDisplay(display),
    })),
  );
}
