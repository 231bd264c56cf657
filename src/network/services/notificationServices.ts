import type { Fields } from '../fields';
import { get, pays, post } from './request';

interface Device {
  readonly uniqueId: string;
  readonly platformType?: string;
  readonly platformVersion?: string;
  readonly platformModel?: string;
  readonly platformId: string | number;
}

interface Subscription {
  readonly activateCommissionInfo?: {
    readonly amount: number;
    readonly currency: string;
    /** Days. */
    readonly premiumActivationPeriod: number;
  };
  readonly contactMedias?: { readonly mediaAddress?: string };
  readonly isPremium?: boolean;
  readonly membershipExpirationDate?: number;
}

const path = (name: string) => `notification/mobileBank/${name}`;

export const notificationServices = {
  refreshMobileBankToken: post(path('refreshToken')).fields('newToken', 'oldToken', 'topics'),
  unregisterMobileBankToken: post(path('unregisterToken')).fields('token'),
  getActiveDevices: post<{ responseData: { deviceInfoList: Device[] } }>(path('activeDevices')).empty(),
  removeActiveDevice: post(path('removeActiveDevice')).fields('platformId?'),
  getPushNotificationReport: post<{ pushNotificationList: unknown[] }>(
    path('getPushNotificationReport'),
  ).record<Fields<'cif' | 'fromDate' | 'toDate' | 'length' | 'offset'>>(),
  getMediaGroupsInformation: post<{ currentId?: unknown; mediasInformation: unknown[] }>(
    path('getMediaGroupsInformation'),
  ).record(),
  registerToMediaGroup: pays(path('registerToMediaGroup')).record<
    Fields<'mediaGroupId' | 'depositNumber?'>
  >(),
  getMessagingSubscriptionInfo: get<{ responseData: Subscription }>(
    path('getMessagingSubscriptionInfo'),
  ).empty(),
  activateMessagingSubscription: pays<{ responseData: Subscription }>(
    path('activateMessagingSubscription'),
  ).fields('commissionDepositNumber'),
};
