import { System } from '#/app/System';
import { buildConfig } from '#/platform/buildConfig';
import { forceRTL } from '#/platform/appLife';
import { Navigation } from '#/platform/navigation';
import { Colors } from '#/theme/Colors';
import { readChoice } from './choice';

/** Opens the gallery of widgets, a page for development, instead of the app if the page's address asks for it. */
export const openGallery =
  buildConfig.GALLERY === 'true'
    ? async (): Promise<void> => {
        const { loadTexts, reInitI18n } = await import('#/i18n');
        const { themeConfig } = System.getInstance();
        const { language, display } = readChoice();
        const isRTL = language === 'fa_ir';
        themeConfig.displaySetting = display;
        Object.assign(themeConfig.localeSetting, {
          currentLocale: language,
          currentCalendarType: isRTL ? 'jalali' : 'gregorian',
          isRTL,
        });
        await loadTexts();
        reInitI18n();
        forceRTL(isRTL);
        Navigation.register('Gallery', async () => (await import('./GalleryScreen')).GalleryScreen);
        await Navigation.setRoot({
          id: 'appRoot',
          child: { name: 'Gallery', options: { backgroundColor: Colors.screenBackgroundColor } },
          options: { backgroundColor: Colors.screenBackgroundColor },
        });
      }
    : undefined;
