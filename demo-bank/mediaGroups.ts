import { DAY } from './calendar';
import type { Customer } from './customers';
import type { MediaMembership } from './messageAccounts';
import { text, type Language, type Text } from './texts';

interface MediaGroup {
  readonly id: string;
  readonly title: Text;
  readonly mediaType: 'SMS' | 'IM' | 'IVR';
  /** In rials; absent if the bank charges nothing. */
  readonly commission?: number;
  /** How many days the subscription lasts; no limit if absent. */
  readonly days?: number;
}

/** The channels through which the bank can tell customers of their transactions. */
const MEDIA_GROUPS: readonly MediaGroup[] = [
  { id: '10', title: text('پیام‌رسان بانک', 'Bank messenger'), mediaType: 'IM' },
  {
    id: '20',
    title: text('پیامک همه تراکنش‌ها', 'SMS for every transaction'),
    mediaType: 'SMS',
    commission: 480_000,
    days: 365,
  },
  {
    id: '30',
    title: text('تماس تلفنی برای مبالغ بالا', 'Phone call for large amounts'),
    mediaType: 'IVR',
    commission: 1_250_000,
    days: 180,
  },
];

export const FIRST_MEDIA: MediaMembership = { groupId: '10' };

export const findMediaGroup = (id: string): MediaGroup | undefined =>
  MEDIA_GROUPS.find((group) => group.id === id);

export const joinMediaGroup = ({ id, days }: MediaGroup, now: number): MediaMembership => ({
  groupId: id,
  until: days && now + days * DAY,
});

export function describeMediaGroups({ media, mobileNumber }: Customer, now: number, language: Language) {
  return MEDIA_GROUPS.map(({ id, title, mediaType, commission, days }) => {
    const isCurrent = id === media.groupId;
    return {
      mediaGroupId: id,
      title: title[language],
      mediaType,
      mediaAddress: mobileNumber,
      commission: isCurrent && commission ? 0 : commission,
      mediaExpireDate: isCurrent ? media.until : days && now + days * DAY,
    };
  });
}
