import type { ReactNode } from 'react';
import { ScrollView, View } from 'react-native';
import type { PlainScreenName } from '#/app/ScreenProps';
import { ScreensName } from '#/app/ScreensName';
import { BaseScreen, CustomText, openMenu, openSheet, ScreenView } from '#/kit/ui';
import { hasOtherDisplay, openDisplayMenu } from '#/ui/settings/displayMenu';
import { ThemeConfigs } from '#/app/ThemeConfigs';
import { i18n } from '#/i18n';
import { buildConfig } from '#/platform/buildConfig';
import { Colors } from '#/theme/Colors';
import { Icons } from '#/theme/Icons';
import type { ActionListItem } from '#/ui/sheets/ActionItem';
import { themedStyles } from '#/ui/styles/themedStyles';
import { Tones } from '#/ui/styles/tones';
import { DeactivateAutoExtendModal } from './DeactivateAutoExtendModal';
import { SettingHeader } from './SettingHeader';
import {
  getSettingItems,
  getSyncedSettingItems,
  SETTING_ACTIONS,
  SETTING_SECTIONS,
  type SettingEntry,
} from './settingItems';
import { SettingPanel } from './SettingPanel';
import { SettingUserInfo } from './SettingUserInfo';

interface State {
  readonly settingItems: readonly SettingEntry[];
}

/** The customer's profile and all his settings. */
export class SettingsAndConfigurations extends BaseScreen<object, State> {
  override state: State = { settingItems: getSyncedSettingItems() };

  override componentDidMount(): void {
    this.findSensor();
  }

  private findSensor(): void {
    getSettingItems().then(
      (settingItems) => this.setState({ settingItems }),
      // If the phone can't say whether it has a fingerprint or face sensor, the biometric login isn't offered.
      () => undefined,
    );
  }

  /**
   * Since the screen was last shown, somebody else may have logged in, the calendar may have changed, or a finger may
   * have been added on the phone.
   */
  override onShow(): void {
    this.forceUpdate();
    this.findSensor();
  }

  private press({ screenName, title }: SettingEntry): void {
    if (screenName === SETTING_ACTIONS.EXIT) this.logoutAndResetToLoginScreen();
    else if (screenName === SETTING_ACTIONS.DEACTIVATE_AUTO_EXTEND) openSheet(DeactivateAutoExtendModal);
    else this.navigateTo({ screenName, title });
  }

  private getRows(section: SettingEntry['section']): ActionListItem[] {
    return this.state.settingItems
      .filter((entry) => entry.isVisible && entry.section === section)
      .map((entry) => ({
        text: entry.title,
        icon: entry.icon,
        hasDot: entry.indicator,
        onPress: () => this.press(entry),
        ...(entry.screenName === SETTING_ACTIONS.EXIT ? { color: Tones.wrongText } : { useArrow: true }),
      }));
  }

  private readonly openBranchMenu = (): void => {
    const { branchesMap, map, branches } = i18n.settingMenus;
    const action = (text: string, icon: string, screenName: PlainScreenName): ActionListItem => ({
      text,
      icon,
      onPress: () => this.navigateTo({ screenName, title: text }),
    });
    openMenu(branchesMap.title, [
      action(map, Icons.menuIcons.map.V3, ScreensName.map.main),
      action(branches, Icons.menuIcons.branch.V3, ScreensName.branchList.list),
    ]);
  };

  private getFixedTools(): ActionListItem[] {
    const { displaySetting, branchesMap } = i18n.settingMenus;
    const display = {
      text: displaySetting.title,
      icon: Icons.theme,
      useArrow: true,
      onPress: openDisplayMenu,
    };
    return [
      ...(hasOtherDisplay() ? [display] : []),
      {
        text: branchesMap.title,
        icon: Icons.generalMediumV3.map,
        useArrow: true,
        onPress: this.openBranchMenu,
      },
    ];
  }

  override render(): ReactNode {
    const isPro = ThemeConfigs.isPro();
    const content = (
      <ScrollView showsVerticalScrollIndicator={false}>
        {isPro && <SettingHeader />}
        <SettingUserInfo />
        <SettingPanel items={this.getRows(SETTING_SECTIONS.USER)} />
        <SettingPanel items={this.getRows(SETTING_SECTIONS.MESSAGE)} />
        <SettingPanel items={[...this.getFixedTools(), ...this.getRows(SETTING_SECTIONS.TOOLS)]} />
        <CustomText kind="caption" quiet style={styles.version}>
          {`${i18n.general.appVersion} ${buildConfig.APP_VERSION_NAME ?? ''}`}
        </CustomText>
      </ScrollView>
    );
    if (!isPro) {
      return (
        <ScreenView title={this.props.title || i18n.drawer.setting} paddingHorizontal={0}>
          {content}
        </ScreenView>
      );
    }
    // The usual frame of a screen would keep the header's picture from extending under the status bar.
    return (
      <View style={styles.screen}>
        {content}
        {BaseScreen.renderBottomTabElevation()}
      </View>
    );
  }
}

const styles = themedStyles(() => ({
  screen: { flex: 1, backgroundColor: Colors.screenBackgroundColor },
  version: { marginBottom: 20, textAlign: 'center' },
}));
