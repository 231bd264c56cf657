import { ScreensName } from '#/app/ScreensName';
import type { ScreenTable } from '#/platform/navigation';

const { notificationCenter, bankNote, pushNotificationReport } = ScreensName;

export const notificationScreens: ScreenTable = {
  [notificationCenter]: async () => (await import('./NotificationCenterScreen')).NotificationCenterScreen,
  [bankNote]: async () => (await import('./BankNoteScreen')).BankNoteScreen,
  [pushNotificationReport.beforeLoginNotificationCenterScreen]: async () =>
    (await import('./BeforeLoginNotificationCenterScreen')).BeforeLoginNotificationCenterScreen,
  [pushNotificationReport.pushNotificationDetails]: async () =>
    (await import('./PushNotificationDetailScreen')).PushNotificationDetailScreen,
  [pushNotificationReport.filterPushTransactions]: async () =>
    (await import('./FilterPushTransactionScreen')).FilterPushTransactionScreen,
  [pushNotificationReport.managePushNotificationDevices]: async () =>
    (await import('./ManagePushNotificationDevices')).ManagePushNotificationDevices,
  [pushNotificationReport.pushMediasSetting]: async () =>
    (await import('./PushMediasSetting')).PushMediasSetting,
  [pushNotificationReport.registerMediaGroup]: async () =>
    (await import('./RegisterMediaGroup')).RegisterMediaGroup,
};
