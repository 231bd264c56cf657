import { createRef, type ReactNode } from 'react';
import { ScrollView } from 'react-native';
import { i18n } from '#/i18n';
import { BaseScreen, Order, PageLock, ScreenView } from '#/kit/ui';
import { IntegratedReceiptTypes } from '#/models/IntegratedReceiptTypes';
import { Apis } from '#/network/Apis';
import { RowDetailItemComponent, RowsPanel } from '#/ui/lists/RowDetailItemComponent';
import { type ChosenPackage, describePackage, type PackageField, traceActivation } from './SmsPackage';

/** Fields of the SMS package that this screen leaves out, because the previous screen has shown them. */
const KNOWN: readonly PackageField[] = ['expirationDate', 'description', 'membershipPeriod', 'messageCount'];

/** Shows the chosen SMS package once more before the customer pays. */
export class SmartKestroPackageConfirmationScreen extends BaseScreen<{ readonly chosen: ChosenPackage }> {
  private readonly lock = createRef<PageLock>();

  private readonly activate = (): Order => {
    const { packetId, autoExtend, deposit: depositNumber } = this.props.chosen;
    return new Order(Apis.notification.activatePacket({ packetId, autoExtend, depositNumber }), {
      refusals: 'notificationCenter.exceptions',
      trace: traceActivation(this.props.chosen),
      receipt: () => ({
        title: i18n.notificationCenter.smartKestro.activatePackage,
        receiptType: IntegratedReceiptTypes.SMART_KESTRO,
        receiptInfo: describePackage(this.props.chosen, [...KNOWN, 'autoExtend']),
      }),
    });
  };

  override render(): ReactNode {
    return (
      <ScreenView
        paddingHorizontal={0}
        footerButtons={[
          {
            text: i18n.notificationCenter.smartKestro.activatePackage,
            onPress: () => void this.lock.current?.carryOut(this.activate),
          },
          { text: i18n.general.cancel, style: 'secondary', onPress: () => this.navigationPop() },
        ]}
      >
        <ScrollView>
          <RowsPanel>
            {describePackage(this.props.chosen, KNOWN).map(({ field, title, value }) => (
              <RowDetailItemComponent key={field} title={title} text={value} />
            ))}
          </RowsPanel>
        </ScrollView>
        <PageLock ref={this.lock} />
      </ScreenView>
    );
  }
}
