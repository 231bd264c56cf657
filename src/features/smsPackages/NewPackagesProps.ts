import type { SmsPackage } from '#/network/apis/NotificationApi';

/** Passed on from screen to screen while the customer orders a new SMS package. */
export interface NewPackagesProps {
  readonly packages: readonly SmsPackage[];
  readonly current?: SmsPackage;
}
