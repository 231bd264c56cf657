import { Platform } from 'react-native';
import { logOut } from '#/network/logout';
import { SessionManager } from '#/network/SessionManager';
import { matchDisplay } from '#/platform/appLife';
import { awaitFirstLink } from '#/platform/appLinks';
import { Navigation } from '#/platform/navigation';
import { mountApp } from '#/platform/navigation/mountApp';
import { followReducedMotion } from '#/platform/reducedMotion';
import { hideFromRecentApps } from '#/platform/screenCapture';
import { onUnseenMessage } from '#/platform/unseenMessages';
import { whenInFront } from '#/platform/whenInFront';
import { Colors } from '#/theme/Colors';
import { Constants } from '#/theme/Constants';
import { isDark } from '#/theme/displaySetting';
import { installFonts } from '#/theme/installFonts';
import { getStatusBarConfigs } from '#/ui/base/statusBars';
import { explainCoveredTouches } from '#/ui/base/windowGuards';
import { openGallery } from '#/ui/gallery/openGallery';
import { AppConfig, ReadyState } from '#/app/AppConfig';
import { AppConfiguration } from '#/utils/configuration/AppConfiguration';
import { AppConstants } from '#/app/AppConstants';
import { registerScreens } from './registerScreens';
import { ScreensName } from '#/app/ScreensName';
import { System } from '#/app/System';
import { LoginScreenTemplates, ThemeConfigs } from '#/app/ThemeConfigs';

/** Nobody goes on with the session of an earlier launch, nor with what the bank told it. */
function endEarlierLaunch(): void {
  AppConfig.getInstance().configsIsReady = ReadyState.NULL;
  System.getInstance().updateInfo = undefined;
  if (SessionManager.isLogin()) void logOut();
}

/** Runs at each launch, on the state of the one before when the process has lived on. */
async function start(): Promise<void> {
  endEarlierLaunch();
  const { themeConfig, newFeaturesBadge, clientFeatures, mivoServerConfigs } = System.getInstance();
  await themeConfig.init();
  matchDisplay(isDark());
  void newFeaturesBadge.init();
  clientFeatures.init();
  mivoServerConfigs.init();
  AppConfiguration.init();
  registerScreens();
  await (openGallery ?? showSplash)();
  await listenToPushMessages().catch(() => undefined);
  // Not at the logout: another app may still be reading one of them.
  await (await import('#/utils/removePapers')).removePapers();
  await fetchAhead();
}

/** Not needed to show the splash, and without it the app works as well. */
async function listenToPushMessages(): Promise<void> {
  const { PushNotificationManager } = await import('#/utils/push/PushNotificationManager');
  PushNotificationManager.init(
    (...message) =>
      void import('#/features/notifications/openMessage').then(({ openMessage }) => openMessage(...message)),
  );
}

/** What must be at hand when the connection is lost. */
async function fetchAhead(): Promise<void> {
  Navigation.setPlaceholders(await import('#/ui/base/screenPlaceholders'));
  await Navigation.preload(Object.values(ScreensName.overlays));
}

function showSplash(): Promise<void> {
  const isV3 = System.getInstance().themeConfig.loginScreenTemplate === LoginScreenTemplates.V3;
  const background = { backgroundColor: Colors.screenBackgroundColor };
  const menu = { width: Constants.screenWidth * 0.8 };
  return Navigation.setRoot({
    id: AppConstants.APP_ROOT_ID,
    child: {
      name: isV3 ? ScreensName.splash2 : ScreensName.splash,
      passProps: { isSplashScreen: true },
      options: { ...background, statusBar: getStatusBarConfigs({}), navigationBar: background },
    },
    options: {
      ...background,
      topMargin: Platform.OS === 'ios' ? 20 : 0,
      sideMenu: ThemeConfigs.isPro() ? undefined : { left: menu, right: menu },
    },
  });
}

onUnseenMessage(async (message) => {
  await (await import('#/features/notifications/takeUnseen')).takeUnseen(message);
});
// A silent message starts the whole app on iPhones, maybe on a locked one, which would not know its owner.
Navigation.onAppLaunched(() => void (Platform.OS === 'ios' ? whenInFront().then(start) : start()));
awaitFirstLink();
installFonts();
followReducedMotion();
explainCoveredTouches();
void hideFromRecentApps();
mountApp();
