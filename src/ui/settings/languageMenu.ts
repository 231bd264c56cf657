import { Platform } from 'react-native';
import { i18n } from '#/i18n';
import { afterInteractions, forceRTL } from '#/platform/appLife';
import { openMenu } from '../sheets/ActionListModal';
import { GeneralUtils } from '#/utils/GeneralUtils';
import { AppConstants } from '#/app/AppConstants';
import type { LanguageRecord } from '#/app/serverConfigDefaults';
import { System } from '#/app/System';
import { restartWithSettings } from './restartWithSettings';

const KEYS = AppConstants.ASYNC_STORAGE_KEYS;

function changeLanguage({ locale, isRtl, direction }: LanguageRecord, withoutAsking = false): void {
  const isRTL = isRtl ?? direction === 'RTL';
  const settings = [
    [KEYS.CURRENT_LOCALE, locale],
    [KEYS.IS_RTL, String(isRTL)],
  ] as const;
  const turn = async () => {
    forceRTL(isRTL);
    await new Promise<void>((resolve) => afterInteractions(resolve));
  };
  void restartWithSettings(settings, turn, withoutAsking);
}

function chooseLanguage(language: LanguageRecord, withoutAsking: boolean): void {
  if (Platform.OS !== 'ios' || withoutAsking) {
    changeLanguage(language, withoutAsking);
    return;
  }
  const { title, alert: message } = i18n.settingMenus.languageSetting;
  GeneralUtils.getCurrentScreen()?.showAlert({
    title,
    message,
    buttons: [
      { text: i18n.general.confirm, style: 'primary', onPress: () => changeLanguage(language) },
      { text: i18n.general.cancel },
    ],
  });
}

/**
 * Whether to offer the language menu. If the bank no longer offers the current language, customers must be able to
 * leave it.
 */
export const hasOtherLanguage = (): boolean => {
  const { mivoServerConfigs, themeConfig } = System.getInstance();
  const { currentLocale } = themeConfig.localeSetting;
  return (mivoServerConfigs.availableLanguages ?? []).some(({ locale }) => locale !== currentLocale);
};

/**
 * Opens a menu of the languages that the bank offers.
 * @param withoutAsking restarts the app without a confirmation. Only for screens on which the customer has nothing to
 * lose.
 */
export function openLanguageMenu(withoutAsking = false): void {
  const { mivoServerConfigs, themeConfig } = System.getInstance();
  openMenu(
    i18n.settingMenus.languageSetting.title,
    (mivoServerConfigs.availableLanguages ?? []).map((language) => ({
      text: language.title,
      active: language.locale === themeConfig.localeSetting.currentLocale,
      onPress: () => chooseLanguage(language, withoutAsking),
    })),
  );
}
