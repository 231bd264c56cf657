import type { PlainScreenName } from '#/app/ScreenProps';
import { ScreensName } from '#/app/ScreensName';
import { i18n } from '#/i18n';
import { AppConstants, ComponentNames, GeneralUtils, PermissionUtils, Permissions } from '#/kit/utils';
import { Icons } from '#/theme/Icons';
import { BiometricInfo } from '#/utils/customer/BiometricInfo';
import { BiometricsUtils } from '#/utils/customer/BiometricsUtils';

export const SETTING_SECTIONS = { USER: 'USER', MESSAGE: 'MESSAGE', TOOLS: 'TOOLS' } as const;

/** What an entry of the settings can do instead of opening a screen. */
export const SETTING_ACTIONS = { EXIT: 'EXIT', DEACTIVATE_AUTO_EXTEND: 'DEACTIVATE_AUTO_EXTEND' } as const;

export interface SettingEntry {
  readonly isVisible: boolean;
  readonly icon?: string;
  readonly title?: string;
  /** The screen that this entry of the settings opens, or one of `SETTING_ACTIONS`. */
  readonly screenName: PlainScreenName | keyof typeof SETTING_ACTIONS;
  readonly section: keyof typeof SETTING_SECTIONS;
  readonly position: number;
  /** Marks this entry of the settings with a dot, because something waits for the customer there. */
  readonly indicator?: boolean;
}

const { USER, MESSAGE, TOOLS } = SETTING_SECTIONS;
const { CHECK_UPDATE } = AppConstants.SETTING_MENUS_ID;
const { componentCanBeDisplayed: isPermitted, userHasPermissions: holds } = PermissionUtils;

const getEntriesInNeed = (): readonly string[] => (GeneralUtils.getUpdateInfo()?.link ? [CHECK_UPDATE] : []);

/**
 * All entries of the settings except the biometric login. Whether to show that one is only known after the phone has
 * answered.
 */
export function getSyncedSettingItems(): SettingEntry[] {
  const { settingMenus, notificationCenter, digitalSigning, homeScreen } = i18n;
  const { settings, mobileNumberManagement, pushNotificationReport, smartKestro } = ScreensName;
  const { generalMediumV3: icons } = Icons;
  return [
    {
      position: 0,
      section: USER,
      icon: icons.user,
      title: settingMenus.changeUsername.title,
      screenName: settings.changeUsername,
      isVisible: isPermitted(ComponentNames.changeUsernameButton),
    },
    {
      position: 1,
      section: USER,
      icon: icons.lock,
      title: settingMenus.changePassword.title,
      screenName: settings.changePassword,
      isVisible: isPermitted(ComponentNames.changePasswordButton),
    },
    {
      position: 2,
      section: USER,
      icon: icons.mobile,
      title: settingMenus.changeMobileNumber.title,
      screenName: mobileNumberManagement.userMobileNumber,
      isVisible: isPermitted(ComponentNames.editRegisterMobileNumber),
    },
    {
      position: 3,
      section: USER,
      icon: icons.depositSecondPass,
      title: settingMenus.changeSecondPassword.title,
      screenName: settings.changeSecondPassword,
      isVisible: isPermitted(ComponentNames.changeSecondPasswordButton),
    },
    {
      position: 5,
      section: USER,
      icon: Icons.menuIcons.digitalSignature.V3,
      title: digitalSigning.revokeNamadCertificate,
      screenName: ScreensName.digitalSigning.revoke,
      isVisible: isPermitted(ComponentNames.revokeNamadCertificate),
    },
    {
      position: 6,
      section: MESSAGE,
      icon: icons.bankMessages,
      title: settingMenus.activateTransactionSms.title,
      screenName: mobileNumberManagement.transactionsSmsActivation,
      isVisible: isPermitted(ComponentNames.smsActivation),
    },
    {
      position: 7,
      section: MESSAGE,
      icon: icons.notification,
      title: settingMenus.messageReception.title,
      screenName: pushNotificationReport.pushMediasSetting,
      isVisible: holds([Permissions.MEDIA_GROUP_INFORMATION, Permissions.REGISTER_TO_MEDIA_GROUP]),
    },
    {
      position: 8,
      section: MESSAGE,
      icon: icons.mobile,
      title: notificationCenter.pushNotificationManagement.pushNotificationDevicesManagement,
      screenName: pushNotificationReport.managePushNotificationDevices,
      isVisible: holds(Permissions.MANAGE_PUSH_NOTIFICATION_DEVICES),
    },
    {
      position: 9,
      section: TOOLS,
      icon: icons.update,
      title: settingMenus.checkUpdate.title,
      screenName: settings.checkUpdate,
      isVisible: true,
      indicator: getEntriesInNeed().includes(CHECK_UPDATE),
    },
    {
      position: 10,
      section: TOOLS,
      icon: icons.calendar,
      title: settingMenus.calendar.title,
      screenName: settings.changeCalender,
      isVisible: true,
    },
    {
      position: 11,
      section: TOOLS,
      icon: icons.logout,
      title: homeScreen.closeApp,
      screenName: SETTING_ACTIONS.EXIT,
      isVisible: true,
    },
    {
      position: 12,
      section: MESSAGE,
      icon: icons.notification,
      title: notificationCenter.smartKestro.screenTitle,
      screenName: smartKestro.smartKestroScreen,
      isVisible: holds([Permissions.GET_PACKAGE_LIST_INFORMATION, Permissions.ACTIVATE_KESTRO_PACKAGE]),
    },
    {
      position: 13,
      section: MESSAGE,
      icon: icons.deactivateMessages,
      title: settingMenus.deActivateSmsAutoExtend.title,
      screenName: SETTING_ACTIONS.DEACTIVATE_AUTO_EXTEND,
      isVisible: holds(Permissions.DE_ACTIVATE_AUTO_EXTEND),
    },
  ];
}

export async function getSettingItems(): Promise<SettingEntry[]> {
  const items = getSyncedSettingItems();
  const isVisible = await BiometricsUtils.isBiometricSensorAvailable();
  // Name and icon of the phone's fingerprint or face sensor are only known after `isBiometricSensorAvailable`.
  const { icon, title } = BiometricInfo.getInstance();
  const screenName = ScreensName.settings.fingerPrint;
  const biometric = { position: 4, section: USER, icon, title, screenName, isVisible };
  return [...items, biometric].sort((one, other) => one.position - other.position);
}
