import { createRef, type ReactNode } from 'react';
import { ScreensName } from '#/app/ScreensName';
import { i18n } from '#/i18n';
import { BaseScreen, CustomTab, ListFilter, ScreenView } from '#/kit/ui';
import { Icons } from '#/theme/Icons';
import type { OrderFilter } from './orderFilter';
import { RenderAchContent } from './RenderAchContent';
import { RenderDepositContent } from './RenderDepositContent';

const IN_PROGRESS: OrderFilter = { status: 'ACTIVE' };

interface Props {
  /** Opens the tab with the transfers to other banks first. */
  readonly isToOtherBanks?: boolean;
}

/** The customer's scheduled transfers, with a tab for those within the bank and one for those to other banks. */
export class AutomateTransferListScreen extends BaseScreen<Props, { readonly activeTab: number }> {
  override state = { activeTab: this.props.isToOtherBanks ? 1 : 0 };

  private readonly deposits = createRef<RenderDepositContent>();
  private readonly ach = createRef<RenderAchContent>();
  private readonly filters = [true, false].map(
    (isWithinBank) =>
      new ListFilter<OrderFilter>(this, ScreensName.transfer.filterAutoTransferList, IN_PROGRESS, {
        title: () => i18n.accountInfoScreen.filterModalTitle,
        passProps: { isWithinBank },
      }),
  ) as [ListFilter<OrderFilter>, ListFilter<OrderFilter>];

  private readonly generatePdf = (): void =>
    (this.state.activeTab === 0 ? this.deposits : this.ach).current?.generateReportPdf();

  override render(): ReactNode {
    const { title, deposit, ACH } = i18n.transfer.automateTransfer;
    const [depositFilter, achFilter] = this.filters;
    const filter = this.state.activeTab === 0 ? depositFilter : achFilter;
    return (
      <ScreenView
        title={title}
        paddingHorizontal={0}
        topBarActionButtons={[
          { icon: Icons.pdf, tooltip: i18n.general.download, onPress: this.generatePdf },
          filter.button,
        ]}
      >
        <CustomTab activeTab={this.state.activeTab} onTabPress={(activeTab) => this.setState({ activeTab })}>
          <RenderDepositContent
            ref={this.deposits}
            title={deposit}
            filter={depositFilter.value}
            showAll={depositFilter.showAll}
          />
          <RenderAchContent ref={this.ach} title={ACH} filter={achFilter.value} showAll={achFilter.showAll} />
        </CustomTab>
      </ScreenView>
    );
  }
}
