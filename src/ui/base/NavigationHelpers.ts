import { Keyboard } from 'react-native';
import { AppConstants } from '#/app/AppConstants';
import type { ScreenReset } from '#/app/CurrentScreen';
import { ScreensName } from '#/app/ScreensName';
import { i18n } from '#/i18n';
import { sessionRecovery } from '#/network/SessionRecovery';
import { Navigation, type ScreenLayout } from '#/platform/navigation';
import { Colors } from '#/theme/Colors';
import { GeneralUtils } from '#/utils/GeneralUtils';
import { forgetMistake } from './notices';
import { SET_STACK_ANIMATION } from '../styles/transitions';
import { BOTTOM_TABS_ID, getBottomTabs, getCurrentTabIndex } from './bottomTabs';
import { getTransparentStatusBarConfig } from './statusBars';

export const DRAWER_IDS = { LEFT: 'drawerScreenLeft', RIGHT: 'drawerScreenRight' } as const;

export const drawerDefaultProps = (): Pick<ScreenLayout, 'name' | 'options'> => ({
  name: ScreensName.drawer,
  options: { statusBar: { drawBehind: true, backgroundColor: 'transparent', style: 'dark' } },
});

/** The methods of a screen that the functions below call. */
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
    {
      screenName: ScreensName.home,
      title: i18n.bottomTabs.home,
      passProps,
      statusBar: getTransparentStatusBarConfig(),
    },
    true,
  );
}

export function setDrawerVisibility(visible = true): void {
  Navigation.mergeOptions(GeneralUtils.isRtl() ? DRAWER_IDS.RIGHT : DRAWER_IDS.LEFT, {
    sideMenu: { visible },
  });
}

/**
 * What the back button does on screens without rules of their own. It always acts on the visible screen, whichever
 * screen received the press.
 */
export function handleSearchViewOrPopScreen(): void {
  const screen = GeneralUtils.getCurrentScreen();
  if (screen?._screenView?.isSearchViewOpen()) screen._screenView.hideSearchView();
  else if (screen?.props.bottomTabsIsVisible) screen.showHomeBottomTab();
  else screen?.navigationPop(screen.isLastScreen);
}
