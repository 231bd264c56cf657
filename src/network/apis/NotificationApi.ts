import { User } from '#/models/User';
import { api, apiOnce, command } from '../ApiManager';
import { ApiMapping } from '../ApiMapping';
import type { Fields } from '../fields';

const { notification } = ApiMapping;

export const ContactType = {
  CUSTOMER: 'CUSTOMER',
  MERCHANT: 'MERCHANT',
  GENERIC: 'GENERIC',
  BATCH: 'BATCH',
} as const;

/** How an SMS package is limited: not at all, in days, or in days and messages. */
export const GroupType = {
  UNLIMITED: 'UNLIMITED',
  LIMITED: 'LIMITED',
  COUNT_LIMITED: 'COUNT_LIMITED',
} as const;

export const PacketCategory = { CURRENT: 'CURRENT', NEW: 'NEW', OLD: 'OLD' } as const;

const customer = () => ({ contactType: ContactType.CUSTOMER, contactCode: User.getInstance().cif });

export interface Membership {
  readonly phoneNumber?: string;
  readonly currentGroupExpirationDate?: number;
}

/** A subscription to the bank's SMS messages. */
export interface SmsPackage {
  readonly packetId: string;
  readonly packetCategory: keyof typeof PacketCategory;
  readonly type: keyof typeof GroupType;
  readonly label?: string;
  readonly description?: string;
  readonly expirationDate?: number;
  /** How many months the subscription lasts; 0 means that it has no end. */
  readonly membershipPeriod?: number;
  /** How many messages the subscription has; 0 means any number. */
  readonly messageCount?: number;
  readonly remainingMessageCount?: number;
  readonly messageCountUpdateDate?: number;
  readonly commissionInfo?: { readonly amount: number; readonly currency?: string };
  readonly phoneNumber?: string;
  readonly autoExtend?: boolean;
}

/** SMS packages and the push token. */
export const NotificationApi = {
  getPacketInformation: () =>
    api(notification.getPacketInformation).send<{
      currentContactMembershipInfo?: Membership;
      packetList?: readonly SmsPackage[];
    }>(customer()),
  activatePacket: command('pays', notification.activatePacket).from(
    (packet: Fields<'packetId' | 'autoExtend' | 'depositNumber?'>) => ({ ...packet, ...customer() }),
  ),
  deactivateAutoExtend: command('binds', notification.deactivateAutoExtend).record<Fields<'customerId'>>(),
  getPushNotificationPublicKey: api<{ encodedPublicKey?: string }>(
    notification.getPushNotificationPublicKey,
  ).empty(),
  registerMobileBankToken: apiOnce(notification.registerMobileBankToken).record<
    Fields<'token' | 'topics' | 'publicKey?' | 'tokenAdditionalInformation'>
  >(),
};
