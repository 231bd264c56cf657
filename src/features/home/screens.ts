import { ScreensName } from '#/app/ScreensName';
import type { ScreenTable } from '#/platform/navigation';

export const homeScreens: ScreenTable = {
  [ScreensName.home]: async () => (await import('./HomeScreen')).HomeScreen,
  [ScreensName.drawer]: async () => (await import('./DrawerScreen')).DrawerScreen,
  [ScreensName.newHome]: async () => (await import('./HomeScreenNew')).HomeScreenNew,
  [ScreensName.settings.main]: async () =>
    (await import('./settings/SettingsAndConfigurations')).SettingsAndConfigurations,
  [ScreensName.settings.changeUsername]: async () =>
    (await import('./settings/ChangeUsername')).ChangeUsername,
  [ScreensName.settings.changePassword]: async () =>
    (await import('./settings/ChangePassword')).ChangePassword,
  [ScreensName.mobileNumberManagement.transactionsSmsActivation]: async () =>
    (await import('./settings/TransactionsSmsActivation')).TransactionsSmsActivation,
  [ScreensName.settings.changeSecondPassword]: async () =>
    (await import('./settings/ChangeSecondPassword')).ChangeSecondPassword,
  [ScreensName.settings.fingerPrint]: async () =>
    (await import('./settings/FingerPrintEnable')).FingerPrintEnable,
  [ScreensName.settings.changeCalender]: async () =>
    (await import('./settings/ChangeCalenderScreen')).ChangeCalenderScreen,
  [ScreensName.settings.checkUpdate]: async () =>
    (await import('./settings/UpdateInfoScreen')).UpdateInfoScreen,
  [ScreensName.bpms]: async () => (await import('./bpms/BpmsScreen')).BpmsScreen,
  [ScreensName.inboxScreen]: async () => (await import('./bpms/InboxScreen')).InboxScreen,
};
