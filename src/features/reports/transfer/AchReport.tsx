import type { ReactNode } from 'react';
import { ScreensName } from '#/app/ScreensName';
import { i18n } from '#/i18n';
import { BaseScreen, ListFilter, ScreenView } from '#/kit/ui';
import type { OrderFilter } from '../automated/orderFilter';
import { RenderAchContent } from '../automated/RenderAchContent';

/** The report of all orders to other banks. */
export class AchReport extends BaseScreen {
  private readonly filter = new ListFilter<OrderFilter>(
    this,
    ScreensName.transfer.filterAutoTransferList,
    {},
    { title: () => i18n.accountInfoScreen.filterModalTitle, passProps: { fromReportMenu: true } },
  );

  override render(): ReactNode {
    return (
      <ScreenView
        title={i18n.transfer.transferTypes.ACH}
        paddingHorizontal={0}
        topBarActionButtons={[this.filter.button]}
      >
        <RenderAchContent fromReportMenu filter={this.filter.value} showAll={this.filter.showAll} />
      </ScreenView>
    );
  }
}
