import { createRef, type ReactNode } from 'react';
import { ScreensName } from '#/app/ScreensName';
import { i18n } from '#/i18n';
import {
  BaseScreen,
  ListFilter,
  openSheet,
  type Page,
  PagedList,
  type PageRequest,
  ScreenView,
} from '#/kit/ui';
import { Services } from '#/kit/utils';
import type { LoanDetails } from '#/models/LoanDetails';
import type { LoanRecord } from '#/models/LoanRecord';
import { Images } from '#/theme/Images';
import { LoanItem } from './LoanItem';
import type { LoanFilter } from './LoanListFilter';
import { LoanPayment } from './LoanPayment';
import { PayLoanSheet } from './PayLoanSheet';
import { TypedAmount } from './TypedAmount';

/** The customer's loans. */
export class LoanManagement extends BaseScreen {
  private readonly filter = new ListFilter<LoanFilter>(this, ScreensName.loan.filter, {
    statuses: ['ACTIVE'],
  });
  private readonly payment = createRef<LoanPayment>();
  private readonly typed = new TypedAmount();

  getLoanList = async ({ offset, length }: PageRequest): Promise<Page<LoanRecord>> => {
    const { data } = await Services.loanList({ offset, length, ...this.filter.value });
    return { items: data.contracts, total: data.totalRecordCount };
  };

  /** Loads the details each time, since a payment may have changed them. */
  getLoanDetails = async (loan: LoanRecord, onLoad: (details: LoanDetails) => void): Promise<void> => {
    const { loanNumber } = loan;
    const answer = await this.veil(() => Services.loanDetails({ loanNumber, offset: 0, length: 10 }));
    if (answer) onLoad(answer.data);
  };

  private readonly openWithDetails =
    (screenName: (typeof ScreensName.loan)['detail' | 'autoPay'], title: string) => (loanItem: LoanRecord) =>
      void this.getLoanDetails(loanItem, (loanDetails) =>
        this.navigateTo({ screenName, title, passProps: { loanItem, loanDetails } }),
      );

  onLoanItemPayClick = (loan: LoanRecord): void =>
    void this.getLoanDetails(loan, (details) => void this.pay(loan, details));

  private async pay({ loanNumber: loan, currency }: LoanRecord, details: LoanDetails): Promise<void> {
    const debt = [loan, details.payAmountForFreeCreditFile];
    const typedAmount = this.typed.find(...debt);
    const choice = await openSheet(PayLoanSheet, { details, currency, typedAmount }).answer;
    if (!choice) return;
    const { amount, isTyped } = choice;
    if (isTyped) this.typed.keep(amount, ...debt);
    void this.payment.current?.start({ loan, amount, currency, getOwnerName: () => details.name });
  }

  override render(): ReactNode {
    const { loanList, loanDetail, setAutomaticPaymentDepositNumber, emptyLoanMessage } = i18n.loan;
    const { detail, autoPay } = ScreensName.loan;
    return (
      <ScreenView title={loanList} paddingHorizontal={0} topBarActionButtons={[this.filter.button]}>
        <PagedList
          load={this.getLoanList}
          query={this.filter.value}
          showAll={this.filter.showAll}
          keyOf={({ loanNumber }) => loanNumber}
          renderItem={(item) => (
            <LoanItem
              item={item}
              onLoanItemPayClick={this.onLoanItemPayClick}
              onLoanItemDetailClick={this.openWithDetails(detail, loanDetail)}
              onLoanItemSetAutomaticPaymentDepositNumberClick={this.openWithDetails(
                autoPay,
                setAutomaticPaymentDepositNumber,
              )}
            />
          )}
          emptyMessage={emptyLoanMessage}
          emptyImage={Images.emptyLists.transactionListEmpty}
        />
        <LoanPayment ref={this.payment} />
      </ScreenView>
    );
  }
}
