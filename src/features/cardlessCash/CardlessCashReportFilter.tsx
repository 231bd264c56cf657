import type { ReactNode } from 'react';
import { i18n } from '#/i18n';
import { BaseScreen, DepositPicker, FilterForm, type FilterScreenProps, MobileField } from '#/kit/ui';
import { DepositOwnerType } from '#/models/depositKinds';
import { type CashFilter, findMistake, fromBankNumber, toBankNumber } from './cashRequests';

const LONGEST = 19;
const JOINT = { ownerType: DepositOwnerType.MOSHTARAK };

/** The filter for the list of cash requests. */
export class CardlessCashReportFilter extends BaseScreen<FilterScreenProps<CashFilter>> {
  private readonly search = ({ receiverMobileNumber: mobile, ...filter }: CashFilter): void =>
    this.props.onPassFilterData(
      { ...filter, ...(mobile && { receiverMobileNumber: toBankNumber(mobile) }) },
      () => this.navigationPop(),
    );

  override render(): ReactNode {
    const { filterObject: filter } = this.props;
    const texts = i18n.cardlessCash;
    return (
      <FilterForm
        fields={{
          title: { kind: 'text', title: texts.title, value: filter.title, maxLength: LONGEST },
          depositNumber: {
            kind: 'input',
            title: i18n.transfer.deposit,
            render: (ref) => (
              <DepositPicker
                ref={ref}
                placeholder={i18n.transfer.deposit}
                reject={JOINT}
                defaultValue={filter.depositNumber}
                useClearButton
              />
            ),
          },
          status: { kind: 'choice', title: texts.status, texts: texts.statusList, value: filter.status },
          fromAmount: { kind: 'amount', title: texts.fromAmount, value: filter.fromAmount },
          toAmount: { kind: 'amount', title: texts.toAmount, value: filter.toAmount },
          fromDate: {
            kind: 'date',
            isDay: true,
            opensAMonthAgo: true,
            title: texts.fromDate,
            value: filter.fromDate,
          },
          toDate: { kind: 'date', isDay: true, title: texts.toDate, value: filter.toDate },
          receiverMobileNumber: {
            kind: 'input',
            title: texts.receiverMobileNumber,
            render: (ref) => (
              <MobileField
                ref={ref}
                maxLength={LONGEST}
                defaultValue={fromBankNumber(filter.receiverMobileNumber ?? '')}
              />
            ),
          },
        }}
        check={(values) => {
          const mistake = findMistake(values);
          return mistake && texts[mistake];
        }}
        onSearch={this.search}
      />
    );
  }
}
