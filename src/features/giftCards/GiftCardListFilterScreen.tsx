import type { ReactNode } from 'react';
import { i18n } from '#/i18n';
import { BaseScreen, FilterForm, type FilterScreenProps } from '#/kit/ui';
import { AppConstants, DateUtils } from '#/kit/utils';
import { aMonthAgo, type GiftCardFilter } from './purchases';

const toDay = (date: Date): string => DateUtils.toGregorianDate(date, 'YYYY-MM-DD');

function findMistake({ pan, mobileNumber, fromDate, toDate }: GiftCardFilter): string | undefined {
  const { invalidPanLength, mobileNumberInvalid, invalidDatePeriod } = i18n.giftCard;
  if (pan && pan.length < 16) return invalidPanLength;
  if (mobileNumber && !/^\d{11}$/.test(mobileNumber)) return mobileNumberInvalid;
  const isPeriod = fromDate && toDate ? fromDate <= toDate : !fromDate && !toDate;
  return isPeriod ? undefined : invalidDatePeriod;
}

/** The filter for the gift cards that the customer has bought. */
export class GiftCardListFilterScreen extends BaseScreen<FilterScreenProps<GiftCardFilter>> {
  private readonly search = (filter: GiftCardFilter): void =>
    this.props.onPassFilterData(filter, () => this.navigationPop());

  override render(): ReactNode {
    const { filterObject: filter } = this.props;
    const texts = i18n.giftCard;
    return (
      <FilterForm
        fields={{
          pan: {
            kind: 'text',
            title: texts.chargeGiftCard.cardPan,
            value: filter.pan,
            isNumber: true,
            maxLength: 16,
          },
          mobileNumber: {
            kind: 'text',
            title: texts.orderGiftCard.receiverPhoneNumberShort,
            value: filter.mobileNumber,
            isNumber: true,
            type: AppConstants.textInputTypes.PHONE,
            maxLength: 11,
          },
          statusKey: {
            kind: 'choice',
            title: texts.cardStatus,
            texts: texts.purchasedCardStatus,
            value: filter.statusKey,
          },
          fromDate: {
            kind: 'date',
            isDay: true,
            opensAMonthAgo: true,
            title: texts.issueDateFrom,
            value: filter.fromDate ?? toDay(aMonthAgo()),
          },
          toDate: {
            kind: 'date',
            isDay: true,
            title: texts.issueDateTo,
            value: filter.toDate ?? toDay(DateUtils.now()),
          },
        }}
        check={findMistake}
        onSearch={this.search}
      />
    );
  }
}
