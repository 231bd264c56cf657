import type { AlertOptions } from '#/app/CurrentScreen';

export const IN_APP_NOTIFICATION_TYPES = {
  ERROR: 'error',
  INFO: 'info',
  WARNING: 'warning',
  SUCCESS: 'success',
} as const;

export type NotificationType = (typeof IN_APP_NOTIFICATION_TYPES)[keyof typeof IN_APP_NOTIFICATION_TYPES];

export const AlertDefaultConfigs: AlertOptions = {
  iconSize: 25,
  cancelable: false,
  closeVisible: false,
};
