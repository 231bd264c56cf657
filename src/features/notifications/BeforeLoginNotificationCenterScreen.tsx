import type { ReactNode } from 'react';
import { ScreensName } from '#/app/ScreensName';
import { i18n } from '#/i18n';
import { BaseScreen, ListFilter, ScreenView } from '#/kit/ui';
import { type PushFilter, PushNotificationReportList } from './PushNotificationReportList';

/** The bank's push messages before the login, for the customer whom this phone remembers. */
export class BeforeLoginNotificationCenterScreen extends BaseScreen<{ readonly cif: string }> {
  private readonly filter = new ListFilter<PushFilter>(
    this,
    ScreensName.pushNotificationReport.filterPushTransactions,
    {},
  );

  override render(): ReactNode {
    return (
      <ScreenView
        title={i18n.notificationCenter.screenTitle}
        paddingHorizontal={0}
        topBarActionButtons={[this.filter.button]}
      >
        <PushNotificationReportList
          cif={this.props.cif}
          filter={this.filter.value}
          showAll={this.filter.showAll}
        />
      </ScreenView>
    );
  }
}
