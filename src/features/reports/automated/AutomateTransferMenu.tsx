import type { ReactNode } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import type { ScreenChoice } from '#/app/CurrentScreen';
import { ScreensName } from '#/app/ScreensName';
import { i18n } from '#/i18n';
import { ActionList, BaseScreen, ScreenView } from '#/kit/ui';
import { Icons } from '#/theme/Icons';
import { type ActionListItem } from '#/ui/sheets/ActionList';
import { PageContent } from '#/ui/styles/pageContent';
import { describeContinuousDestination } from '../transfer/reportDescriptors';

/** The menu for scheduled transfers. */
export class AutomateTransferMenu extends BaseScreen {
  private readonly open = (choice: ScreenChoice) => (): void =>
    this.navigateTo({ ...choice, title: i18n.transfer.automateTransfer.title });

  private readonly openReceivedTransfers = (): void => {
    const selectedReport = describeContinuousDestination();
    this.navigateTo({
      screenName: ScreensName.report.details,
      title: selectedReport.title,
      passProps: { selectedReport },
    });
  };

  private getActions(): ActionListItem[] {
    const texts = i18n.transfer.automateTransfer;
    return [
      {
        text: texts.submitAutomateTransfer,
        icon: Icons.transferOptions.automatic,
        onPress: this.open({
          screenName: ScreensName.transfer.transferAmount,
          passProps: { isAutomateTransfer: true },
        }),
      },
      {
        text: texts.autoTransferReportItemDetail,
        icon: Icons.reports,
        onPress: this.open({ screenName: ScreensName.transfer.automateTransferListScreen }),
      },
      {
        text: texts.autoTransferReportToUser,
        icon: Icons.reportContinuousToCustomer,
        onPress: this.openReceivedTransfers,
      },
    ];
  }

  override render(): ReactNode {
    return (
      <ScreenView title={this.props.title} paddingHorizontal={0}>
        <ScrollView contentContainerStyle={styles.content}>
          <ActionList useArrow actionList={this.getActions()} />
        </ScrollView>
      </ScreenView>
    );
  }
}

const styles = StyleSheet.create({ content: PageContent });
