import type { ReactNode } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { ScreensName } from '#/app/ScreensName';
import { i18n } from '#/i18n';
import { ActionList, BaseScreen, ScreenView } from '#/kit/ui';
import { PageContent } from '#/ui/styles/pageContent';
import { describeReports, type ReportDescriptor } from './reportDescriptors';

/** The menu of reports that the customer has permission for. */
export class TransferReports extends BaseScreen {
  private readonly reports = describeReports();

  private readonly onItemPress = (selectedReport: ReportDescriptor): void => {
    const { hasFilter, screenName, title } = selectedReport;
    if (screenName) {
      this.navigateTo({ screenName, title: hasFilter ? i18n.general.advanceSearch : title });
    } else {
      this.navigateTo({ screenName: ScreensName.report.details, title, passProps: { selectedReport } });
    }
  };

  override render(): ReactNode {
    const actionList = this.reports.map((report) => ({
      text: report.title,
      icon: report.icon,
      hide: !report.isVisible,
      onPress: () => this.onItemPress(report),
    }));
    return (
      <ScreenView title={this.props.title} paddingHorizontal={0}>
        <ScrollView contentContainerStyle={styles.content}>
          <ActionList useArrow actionList={actionList} />
        </ScrollView>
      </ScreenView>
    );
  }
}

const styles = StyleSheet.create({ content: PageContent });
