import { ScreensName } from '#/app/ScreensName';
import type { ScreenTable } from '#/platform/navigation';

export const homeScreens = {
  [ScreensName.home]: () => import('./HomeScreen').then((file) => file.HomeScreen),
  [ScreensName.drawer]: () => import('./DrawerScreen').then((file) => file.DrawerScreen),
  [ScreensName.newHome]: () => import('./HomeScreenNew').then((file) => file.HomeScreenNew),
  [ScreensName.settings.main]: () =>
    import('./settings/SettingsAndConfigurations').then((file) => file.SettingsAndConfigurations),
  [ScreensName.settings.changeUsername]: () =>
    import('./settings/ChangeUsername').then((file) => file.ChangeUsername),
  [ScreensName.settings.changePassword]: () =>
    import('./settings/ChangePassword').then((file) => file.ChangePassword),
  [ScreensName.mobileNumberManagement.transactionsSmsActivation]: () =>
    import('./settings/TransactionsSmsActivation').then((file) => file.TransactionsSmsActivation),
  [ScreensName.settings.changeSecondPassword]: () =>
    import('./settings/ChangeSecondPassword').then((file) => file.ChangeSecondPassword),
  [ScreensName.settings.fingerPrint]: () =>
    import('./settings/FingerPrintEnable').then((file) => file.FingerPrintEnable),
  [ScreensName.settings.changeCalender]: () =>
    import('./settings/ChangeCalenderScreen').then((file) => file.ChangeCalenderScreen),
  [ScreensName.settings.checkUpdate]: () =>
    import('./settings/UpdateInfoScreen').then((file) => file.UpdateInfoScreen),
  [ScreensName.bpms]: () => import('./bpms/BpmsScreen').then((file) => file.BpmsScreen),
  [ScreensName.inboxScreen]: () => import('./bpms/InboxScreen').then((file) => file.InboxScreen),
} satisfies ScreenTable;
