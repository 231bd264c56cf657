import { ScreensName } from '#/app/ScreensName';
import type { ScreenTable } from '#/platform/navigation';

export const settingScreens = {
  [ScreensName.settings.main]: () =>
    import('./SettingsAndConfigurations').then((file) => file.SettingsAndConfigurations),
  [ScreensName.settings.changeUsername]: () => import('./ChangeUsername').then((file) => file.ChangeUsername),
  [ScreensName.settings.changePassword]: () => import('./ChangePassword').then((file) => file.ChangePassword),
  [ScreensName.mobileNumberManagement.transactionsSmsActivation]: () =>
    import('./TransactionsSmsActivation').then((file) => file.TransactionsSmsActivation),
  [ScreensName.settings.changeSecondPassword]: () =>
    import('./ChangeSecondPassword').then((file) => file.ChangeSecondPassword),
  [ScreensName.settings.fingerPrint]: () =>
    import('./FingerPrintEnable').then((file) => file.FingerPrintEnable),
  [ScreensName.settings.changeCalender]: () =>
    import('./ChangeCalenderScreen').then((file) => file.ChangeCalenderScreen),
  [ScreensName.settings.checkUpdate]: () =>
    import('./UpdateInfoScreen').then((file) => file.UpdateInfoScreen),
} satisfies ScreenTable;
