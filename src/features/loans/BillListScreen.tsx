import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { ScreensName } from '#/app/ScreensName';
import { i18n } from '#/i18n';
import { BaseScreen, ListFilter, type Page, PagedList, type PageRequest, ScreenView } from '#/kit/ui';
import { ComponentNames, PermissionUtils, Services } from '#/kit/utils';
import type { BillCycleRecord, CreditDossierRecord } from '#/models/CreditDossier';
import { Constants } from '#/theme/Constants';
import { Icons } from '#/theme/Icons';
import { Images } from '#/theme/Images';
import { BillCycleItem } from './BillCycleItem';
import { searchFrom, searchTo } from './billDates';
import type { BillFilter } from './BillListFilter';
import { formatSum } from './loanTexts';
import { RecordHeader } from './RecordHeader';

interface Props {
  readonly creditDossierItem: CreditDossierRecord;
}

/** The billing cycles of a credit dossier (the account of a credit card). */
export class BillListScreen extends BaseScreen<Props> {
  private readonly filter = new ListFilter<BillFilter>(this, ScreensName.creditDossier.billListFilter, {});

  getCreditDossierBillList = async ({ offset, length }: PageRequest): Promise<Page<BillCycleRecord>> => {
    const { dossierNumber } = this.props.creditDossierItem;
    const { value: filter } = this.filter;
    const { data } = await Services.creditDossierBillList({
      offset,
      length,
      dossierNumber,
      ...filter,
      fromStartCycleDate: searchFrom(filter.fromStartCycleDate),
      toStartCycleDate: searchTo(filter.toStartCycleDate),
      fromEndCycleDate: searchFrom(filter.fromEndCycleDate),
      toEndCycleDate: searchTo(filter.toEndCycleDate),
    });
    return { items: data.bills, total: data.totalRecordCount };
  };

  onBillItemClick = (billItem: BillCycleRecord): void => {
    if (!PermissionUtils.componentCanBeDisplayed(ComponentNames.creditDossierBillTransactionButton)) return;
    this.navigateTo({
      screenName: ScreensName.creditDossier.billTransaction,
      title: i18n.creditDossier.billDetail,
      passProps: { billItem },
    });
  };

  /** Opens the loan that has settled a billing cycle, with the dates of the cycle. */
  onLoanDetailClick = async (bill: BillCycleRecord): Promise<void> => {
    const { loanNumber, startCycleDate: beginDate, endCycleDate: endDate } = bill;
    if (!loanNumber) return;
    const answer = await this.veil(() => Services.loanDetails({ loanNumber, offset: 0, length: 10 }));
    if (!answer) return;
    this.navigateTo({
      screenName: ScreensName.loan.detail,
      title: i18n.loan.loanDetail,
      passProps: { loanItem: { loanNumber, beginDate, endDate }, loanDetails: answer.data },
    });
  };

  private readonly renderTopView = (): ReactNode => {
    const { dossierNumber, totalFund, currency } = this.props.creditDossierItem;
    const texts = i18n.creditDossier;
    return (
      <View style={styles.top}>
        <RecordHeader
          icon={Icons.menuIcons.creditDossier.V1}
          title={texts.creditDossier}
          number={dossierNumber}
          text={`${texts.totalFund}: ${formatSum(totalFund, currency)}`}
        />
      </View>
    );
  };

  override render(): ReactNode {
    const { creditBills, emptyCreditDossierBillListMessage } = i18n.creditDossier;
    return (
      <ScreenView
        title={creditBills}
        topView={this.renderTopView}
        paddingHorizontal={0}
        topBarActionButtons={[this.filter.button]}
      >
        <PagedList
          load={this.getCreditDossierBillList}
          query={this.filter.value}
          showAll={this.filter.showAll}
          keyOf={({ billId }) => String(billId)}
          renderItem={(item) => (
            <BillCycleItem
              item={item}
              onBillItemClick={this.onBillItemClick}
              onLoanDetailClick={(bill) => void this.onLoanDetailClick(bill)}
            />
          )}
          emptyMessage={emptyCreditDossierBillListMessage}
          emptyImage={Images.emptyLists.cardSliderEmpty}
        />
      </ScreenView>
    );
  }
}

const styles = StyleSheet.create({
  top: { paddingHorizontal: Constants.viewPadding, paddingTop: 10 },
});
