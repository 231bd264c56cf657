import { ScreensName } from '#/app/ScreensName';
import type { ScreenTable } from '#/platform/navigation';

export const widgetScreens: ScreenTable = {
  [ScreensName.widgetPage.store]: async () => (await import('./WidgetStoreScreen')).WidgetStoreScreen,
  [ScreensName.widgetPage.webView]: async () => (await import('./WidgetWebViewScreen')).WidgetWebViewScreen,
};
