import { User } from '#/models/User';
import { api, command } from '../ApiManager';
import { ApiMapping } from '../ApiMapping';
import type { Fields } from '../fields';

const { notification } = ApiMapping;

export const ContactType = {
  CUSTOMER: 'CUSTOMER',
  MERCHANT: 'MERCHANT',
  GENERIC: 'GENERIC',
  BATCH: 'BATCH',
} as const;

/** What limits an SMS package: nothing, its days, or its days and messages. */
export const GroupType = {
  UNLIMITED: 'UNLIMITED',
  LIMITED: 'LIMITED',
  COUNT_LIMITED: 'COUNT_LIMITED',
} as const;

export const PacketCategory = { CURRENT: 'CURRENT', NEW: 'NEW', OLD: 'OLD' } as const;

const customer = () => ({ contactType: ContactType.CUSTOMER, contactCode: User.getInstance().cif });

/** SMS packages and the push token. */
export const NotificationApi = {
  getPacketInformation: <Answer = { currentContactMembershipInfo?: unknown; packetList: unknown[] }>() =>
    api(notification.getPacketInformation).send<Answer>(customer()),
  activatePacket: command('pays', notification.activatePacket).from(
    (packet: Fields<'packetId' | 'autoExtend' | 'depositNumber?'>) => ({ ...packet, ...customer() }),
  ),
  deactivateAutoExtend: command('binds', notification.deactivateAutoExtend).record<Fields<'customerId'>>(),
  getPushNotificationPublicKey: api<{ encodedPublicKey?: string }>(
    notification.getPushNotificationPublicKey,
  ).empty(),
  registerMobileBankToken: api(notification.registerMobileBankToken).record<
    Fields<'token' | 'topics' | 'publicKey?' | 'tokenAdditionalInformation'>
  >(),
};
