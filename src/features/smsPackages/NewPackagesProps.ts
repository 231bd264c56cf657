import type { SmsPackage } from '#/network/apis/NotificationApi';

/** Handed on from page to page on the way to a new package. */
export interface NewPackagesProps {
  readonly packages: readonly SmsPackage[];
  readonly current?: SmsPackage;
}
