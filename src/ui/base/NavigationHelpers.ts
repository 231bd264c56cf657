import { Keyboard, type ImageSourcePropType } from 'react-native';
import { AppConstants } from '#/app/AppConstants';
import type { ScreenReset } from '#/app/CurrentScreen';
import { ScreensName } from '#/app/ScreensName';
import { System } from '#/app/System';
import { i18n } from '#/i18n';
import { afterInteractions, isVpnActive, onAppStateChange } from '#/platform/appLife';
import { sessionRecovery } from '#/network/SessionRecovery';
import { Navigation, type ScreenLayout, type StatusBarOptions } from '#/platform/navigation';
import { protectScreen, unprotectScreen } from '#/platform/screenCapture';
import { Colors } from '#/theme/Colors';
import { CustomerColors } from '#/theme/CustomerColors';
import { Fonts } from '#/theme/Fonts';
import { Images } from '#/theme/Images';
import { GeneralUtils } from '#/utils/GeneralUtils';
import { PermissionUtils } from '#/utils/permissions/PermissionUtils';
import { forgetMistake } from '../overlays/notices';
import { Tones } from '../styles/tones';
import { SET_STACK_ANIMATION } from '../styles/transitions';

/** Each is also the navigation layer's id of the tab's screen. */
export const TAB_IDS = {
  HOME: 'home',
  DASHBOARD: 'dashboard',
  TRANSFER: 'transfer',
  CARD_AND_DEPOSIT: 'cardAndDeposit',
  PROFILE: 'profile',
} as const;

type TabId = (typeof TAB_IDS)[keyof typeof TAB_IDS];

export const isTabId = (id?: string): id is TabId => Object.values<string | undefined>(TAB_IDS).includes(id);

export const BOTTOM_TABS_ID = 'AppBottomTabs';
export const DRAWER_IDS = { LEFT: 'drawerScreenLeft', RIGHT: 'drawerScreenRight' } as const;

interface BottomTabItem {
  readonly id: TabId;
  readonly screen: string;
  readonly icon: { readonly normal: ImageSourcePropType; readonly active: ImageSourcePropType };
  readonly text: string;
  readonly isVisible: boolean;
  readonly passProps?: object;
  readonly statusBarConfigs?: StatusBarOptions;
}

/** Clock and signs of the status bar, readable on the screens of the current display. */
const displayStyle = (): 'dark' | 'light' =>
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

export const drawerDefaultProps = (): Pick<ScreenLayout, 'name' | 'options'> => ({
  name: ScreensName.drawer,
  options: { statusBar: { drawBehind: true, backgroundColor: 'transparent', style: 'dark' } },
});

export function getBottomTabItems(): BottomTabItem[] {
  const { themeConfig, mivoServerConfigs } = System.getInstance();
  const style = displayStyle();
  const tab = (key: keyof typeof Images.bottomTabs & keyof typeof i18n.bottomTabs) => ({
    icon: Images.bottomTabs[key],
    text: i18n.bottomTabs[key],
    isVisible: true,
  });
  const onScreen = { backgroundColor: Colors.screenBackgroundColor, style };

  const home: BottomTabItem[] = [];
  if (themeConfig.homeScreenTemplate === 'V2') {
    home.push(
      { ...tab('home'), id: TAB_IDS.HOME, screen: ScreensName.home },
      {
        ...tab('transfer'),
        id: TAB_IDS.TRANSFER,
        screen: ScreensName.transfer.transferAmount,
        isVisible: PermissionUtils.menuCanBeDisplayed(ScreensName.transfer.transferAmount),
        passProps: { bottomTabsIsVisible: true, title: i18n.transfer.transferAmountScreenTitle },
        statusBarConfigs: onScreen,
      },
    );
  } else if (themeConfig.homeScreenTemplate === 'V3') {
    home.push({
      ...tab('home'),
      id: TAB_IDS.HOME,
      screen: ScreensName.newHome,
      statusBarConfigs: { backgroundColor: Colors.panelBackgroundColor, style },
    });
  }

  return [
    ...home,
    {
      ...tab('dashboard'),
      id: TAB_IDS.DASHBOARD,
      screen: ScreensName.pfm.dashboard,
      isVisible: Object.values(mivoServerConfigs.dashboardConfigs ?? {}).includes(true),
      statusBarConfigs: onScreen,
    },
    {
      ...tab('cardAndDeposit'),
      id: TAB_IDS.CARD_AND_DEPOSIT,
      screen: ScreensName.accountInfo.main,
      isVisible: PermissionUtils.menuCanBeDisplayed(ScreensName.accountInfo.main),
      passProps: {
        renderCardManagement: true,
        renderDepositManagement: true,
        activeTab: 0,
        bottomTabsIsVisible: true,
      },
      statusBarConfigs: getBrandStatusBarConfig(),
    },
    {
      ...tab('profile'),
      id: TAB_IDS.PROFILE,
      screen: ScreensName.settings.main,
      statusBarConfigs: { backgroundColor: 'transparent', style, drawBehind: true },
    },
  ];
}

export const getBottomTabComponent = (item: BottomTabItem): ScreenLayout => ({
  id: item.id,
  name: item.screen,
  passProps: { screenName: item.screen, isModal: false, ...item.passProps },
  options: {
    statusBar: item.statusBarConfigs ?? getTransparentStatusBarConfig(),
    navigationBar: { backgroundColor: Colors.panelBackgroundColor },
    bottomTab: {
      icon: item.icon.normal,
      selectedIcon: item.icon.active,
      text: item.text,
      color: Tones.quiet,
      selectedColor: CustomerColors.bottomTabsActiveColor,
      selectedTextColor: Colors.textDark,
      fontFamily: Fonts.MivoFontRegular,
      selectedFontFamily: Fonts.MivoFontBold,
      fontSize: 11,
      // It has much to load and to draw, and many never open it.
      waits: item.id === TAB_IDS.DASHBOARD,
    },
  },
});

const getOfferedTabs = (): BottomTabItem[] => getBottomTabItems().filter(({ isVisible }) => isVisible);

/** From left to right, so that home comes first in reading direction. */
export function getBottomTabs(): ScreenLayout[] {
  const tabs = getOfferedTabs().map(getBottomTabComponent);
  return GeneralUtils.isRtl() ? tabs.reverse() : tabs;
}

/** Place of the home tab. */
export const getCurrentTabIndex = (): number => (GeneralUtils.isRtl() ? getOfferedTabs().length - 1 : 0);

/** Fetches the code of the home while the customer still types his password. */
export function fetchHome(): void {
  const hasTabs = ['V2', 'V3'].includes(System.getInstance().themeConfig.homeScreenTemplate ?? '');
  const names = hasTabs
    ? getBottomTabItems().map(({ screen }) => screen)
    : [ScreensName.home, ScreensName.drawer];
  afterInteractions(() => void Navigation.preload(names));
}

/** What of a screen the ways home need. */
interface ResettingScreen {
  resetScreensStack(): void;
  resetToScreen(options: ScreenReset, withDrawer?: boolean): void;
}

export async function resetToBottomTabsHomeScreen(
  _passProps: object,
  screen: ResettingScreen,
): Promise<void> {
  const children = getBottomTabs();
  if (!children.length) return;
  Keyboard.dismiss();
  forgetMistake();
  sessionRecovery.abandon();
  await Navigation.setStackRoot(AppConstants.APP_ROOT_ID, {
    bottomTabs: {
      id: BOTTOM_TABS_ID,
      children,
      currentTabIndex: getCurrentTabIndex(),
      options: {
        barColor: Colors.panelBackgroundColor,
        navigationBar: { backgroundColor: Colors.panelBackgroundColor },
        backgroundColor: Colors.screenBackgroundColor,
        transition: SET_STACK_ANIMATION,
      },
    },
  });
  screen.resetScreensStack();
}

export function resetToBasicHomeScreen(passProps: object, screen: ResettingScreen): void {
  sessionRecovery.abandon();
  screen.resetToScreen(
    { screenName: ScreensName.home, passProps, statusBar: getTransparentStatusBarConfig() },
    true,
  );
}

export function setDrawerVisibility(visible = true): void {
  Navigation.mergeOptions(GeneralUtils.isRtl() ? DRAWER_IDS.RIGHT : DRAWER_IDS.LEFT, {
    sideMenu: { visible, enabled: visible },
  });
}

/** What back does when nothing more special applies: to the screen in front, whoever heard the press. */
export function handleSearchViewOrPopScreen(): void {
  const screen = GeneralUtils.getCurrentScreen();
  if (screen?._screenView?.isSearchViewOpen()) screen._screenView.hideSearchView();
  else if (screen?.props.bottomTabsIsVisible) screen.showHomeBottomTab();
  else screen?.navigationPop(screen.isLastScreen);
}

let isVpnWatched = false;

/** Warns each time the app returns to the front with a VPN on, if the build asks for it. */
export function checkVpnOnAppStateChange(): void {
  if (isVpnWatched || !System.getInstance().clientFeatures.checkVPNModuleEnabled) return;
  isVpnWatched = true;
  onAppStateChange((state) => {
    if (state === 'active') void warnAboutVpn();
  });
}

async function warnAboutVpn(): Promise<void> {
  // A probe that fails knows nothing, so there is nothing to warn about.
  if (await CheckVpnStatusModule.checkVpnStatus().catch(() => false)) {
    GeneralUtils.getCurrentScreen()?.showError(
      i18n.notificationCenter.pushNotificationManagement.turnOffVPNNotification,
    );
  }
}

/** Keeps the app's window out of screenshots and recordings; every push and pop lifts it again. */
export const FlagSecureModule = {
  set: (): void => void protectScreen(),
  unSet: (): void => void unprotectScreen(),
};

export const CheckVpnStatusModule = { checkVpnStatus: async (): Promise<boolean> => isVpnActive() };
