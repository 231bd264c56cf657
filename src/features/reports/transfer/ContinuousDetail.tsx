import type { ReactNode } from 'react';
import { ScreensName } from '#/app/ScreensName';
import { i18n } from '#/i18n';
import { BaseScreen, fact, ListFilter, type Page, PagedList, ScreenView } from '#/kit/ui';
import { Apis } from '#/network/Apis';
import type { ContinuousTransfer } from '#/network/apis/TransferApi';
import { CustomerImages } from '#/theme/CustomerImages';
import { amountFact, executionFact, factIfAny } from '#/ui/facts/facts';
import { RecordPanel } from '#/ui/facts/RecordPanel';
import type { ContinuousDetailsFilter } from './ContinuousTransferDetailsFilterForm';
import { continuousStatus } from './recordFacts';

interface Transfer extends ContinuousTransfer {
  readonly transferredDate?: number;
  readonly documentNumber?: string;
  readonly transactionCount?: number;
}

const WHOLE_ORDER = 1000;

/** The payments of a standing order, read-only: for customers who can't schedule transfers in the app. */
export class ContinuousDetail extends BaseScreen<{ readonly serial: string }> {
  private readonly filter = new ListFilter<ContinuousDetailsFilter>(
    this,
    ScreensName.report.continuousTransferDetailsFilterForm,
    {},
    { title: () => i18n.general.advanceSearch },
  );

  private readonly load = async (): Promise<Page<Transfer>> => {
    const { data } = await Apis.transfer.getAutoTransferDetail({
      serial: this.props.serial,
      ...this.filter.value,
      length: WHOLE_ORDER,
    });
    return { items: data.listDetails };
  };

  private readonly renderTransfer = (item: Transfer): ReactNode => {
    const texts = i18n.transferReport;
    return (
      <RecordPanel
        heading={fact(texts.sourceDepositNumber, item.sourceDepositNumber, CustomerImages.textLessLogo)}
        facts={[
          fact(texts.destinationDepositNumber, item.destinationDepositNumber),
          executionFact(texts.transactionDate, item.transactionDate),
          item.transferredDate !== undefined && executionFact(texts.transferredDate, item.transferredDate),
          factIfAny(texts.docNumber, item.documentNumber),
          amountFact(texts.requestedAmount, item.requestedAmount, item.currency),
          amountFact(texts.transferredAmount, item.transferredAmount, item.currency),
          continuousStatus(item.status, texts.status),
          factIfAny(texts.transferCount, item.transactionCount),
          factIfAny(texts.payId, item.payId),
        ]}
      />
    );
  };

  override render(): ReactNode {
    return (
      <ScreenView title={this.props.title} paddingHorizontal={0} topBarActionButtons={[this.filter.button]}>
        <PagedList
          load={this.load}
          query={this.filter.value}
          showAll={this.filter.showAll}
          keyOf={(transfer) => JSON.stringify(transfer)}
          renderItem={this.renderTransfer}
          emptyMessage={i18n.transferReport.emptyList}
        />
      </ScreenView>
    );
  }
}
