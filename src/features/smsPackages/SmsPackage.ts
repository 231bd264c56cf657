import { ScreensName } from '#/app/ScreensName';
import { i18n } from '#/i18n';
import { DateUtils, StringUtils } from '#/kit/utils';
import { Apis } from '#/network/Apis';
import { PacketCategory, type SmsPackage } from '#/network/apis/NotificationApi';
import type { Trace } from '#/security/payment/Order';

type Texts = typeof i18n.notificationCenter.smartKestro.packageDetailKey;
export type PackageField = keyof Texts;

/** An SMS package with the options that the customer has chosen for it. */
export interface ChosenPackage extends SmsPackage {
  readonly autoExtend: boolean;
  readonly deposit?: string;
}

const numberOf = (value?: number): number | undefined =>
  StringUtils.isEmpty(value) ? undefined : Number(value);

/** The bank may send the numbers of an SMS package as texts. */
export const readPackage = (sent: SmsPackage): SmsPackage => ({
  ...sent,
  membershipPeriod: numberOf(sent.membershipPeriod),
  messageCount: numberOf(sent.messageCount),
  remainingMessageCount: numberOf(sent.remainingMessageCount),
  commissionInfo: sent.commissionInfo && {
    ...sent.commissionInfo,
    amount: numberOf(sent.commissionInfo.amount) ?? 0,
  },
});

/** Finds out from the bank's list of SMS packages whether this package was activated. */
export const traceActivation = ({ packetId, packetCategory }: SmsPackage): Trace<unknown> => ({
  async find() {
    const { packetList = [] } = (await Apis.notification.getPacketInformation()).data;
    const current = packetList.find(({ packetCategory }) => packetCategory === PacketCategory.CURRENT);
    if (current?.packetId === packetId) return { is: 'done', answer: undefined };
    // Reactivating an old package costs nothing, so the customer may safely try again ("notDone"). A new package may
    // have been paid for already.
    return { is: packetCategory === PacketCategory.OLD ? 'notDone' : 'notYet' };
  },
  place: {
    screenName: ScreensName.smartKestro.smartKestroScreen,
    title: i18n.notificationCenter.smartKestro.screenTitle,
  },
});

export const feeOf = ({ commissionInfo }: SmsPackage): number => commissionInfo?.amount ?? 0;

/** The text for one field of an SMS package; empty if the package doesn't have this field. */
function describeField(one: SmsPackage & Partial<ChosenPackage>, field: PackageField): string {
  const { unlimit, message } = i18n.notificationCenter.smartKestro;
  const { month, free } = i18n.general;
  switch (field) {
    case 'expirationDate':
      return DateUtils.toLocaleDate(one.expirationDate, DateUtils.Formats.simpleDate8);
    case 'membershipPeriod':
      if (one.membershipPeriod === undefined) return '';
      return one.membershipPeriod ? `${one.membershipPeriod} ${month}` : unlimit;
    case 'messageCount':
      if (one.messageCount === undefined) return '';
      return one.messageCount ? `${one.messageCount} ${message}` : unlimit;
    case 'commissionInfo':
      if (!one.commissionInfo) return '';
      return feeOf(one)
        ? StringUtils.formatAmountWithCurrency(feeOf(one), one.commissionInfo.currency)
        : free;
    case 'autoExtend':
      return one.autoExtend ? i18n.login.active : i18n.login.deActive;
    default:
      return one[field] ?? '';
  }
}

interface PackageRow {
  readonly field: PackageField;
  readonly title: string;
  readonly value: string;
}

/**
 * The fields of an SMS package that have a value, apart from `without`, in the order of their titles in
 * `packageDetailKey`.
 */
export function describePackage(
  one: SmsPackage & Partial<ChosenPackage>,
  without: readonly PackageField[],
): PackageRow[] {
  const titles = Object.entries(i18n.notificationCenter.smartKestro.packageDetailKey) as [
    PackageField,
    string,
  ][];
  return titles
    .filter(([field]) => !without.includes(field))
    .map(([field, title]) => ({ field, title, value: describeField(one, field) }))
    .filter(({ value }) => value !== '');
}
