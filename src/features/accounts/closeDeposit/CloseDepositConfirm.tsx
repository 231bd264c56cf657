import { type ComponentProps, createRef, type ReactNode } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { i18n } from '#/i18n';
import { BaseScreen, Order, PageLock, ScreenLoader, ScreenView } from '#/kit/ui';
import { DepositUtils, ExceptionMessageResolver, Services, StringUtils } from '#/kit/utils';
import type { DepositRecord } from '#/models/DepositRecord';
import { DepositStatus } from '#/models/depositKinds';
import { IntegratedReceiptTypes } from '#/models/IntegratedReceiptTypes';
import { DetailRows, RowsPanel } from '#/ui/lists/RowDetailItemComponent';
import { areLettersLarge } from '#/ui/styles/grown';
import { cleanName } from '#/utils/text/cleanup';

interface Props {
  readonly depositItem: DepositRecord;
  /** The deposit that gets the closed one's money. Its number and owner are empty texts when nothing is paid out. */
  readonly destinationInfo: {
    readonly destinationDepositNumber: string;
    readonly totalAmount: number;
    readonly destinationOwnerName: string;
  };
}

type Rows = ComponentProps<typeof DetailRows>['rows'];

interface State {
  readonly loading: boolean;
  readonly sourceDepositOwner: string;
}

/** The customer confirms that he wants to close a deposit. */
export class CloseDepositConfirm extends BaseScreen<Props, State> {
  override state: State = { loading: true, sourceDepositOwner: '' };
  private readonly lock = createRef<PageLock>();

  override componentDidMount(): void {
    void this.getSourceDepositInformation();
  }

  private async getSourceDepositInformation(): Promise<void> {
    const { depositNumber } = this.props.depositItem;
    try {
      const { data } = await Services.getCustomerInfo({ depositNumber });
      this.setState({ sourceDepositOwner: data.fullName ?? '' });
    } catch {
      // If the name of the deposit's owner can't be loaded, the deposit's title is shown instead.
    } finally {
      this.setState({ loading: false });
    }
  }

  private readonly closeDeposit = (): Order => {
    const { depositItem, destinationInfo } = this.props;
    const { depositNumber, currency } = depositItem;
    const { totalAmount, destinationDepositNumber } = destinationInfo;
    const command = Services.closeDeposit(
      totalAmount === 0 ? { depositNumber } : { depositNumber, destinationDepositNumber },
    );
    const { sourceDepositOwner } = this.state;
    return new Order(command, {
      refusals: (error) =>
        ExceptionMessageResolver.describe(error, 'accountInfoScreen.closeDeposit.exceptions'),
      onDone: () => DepositUtils.updateDepositStatusInCache(depositNumber, DepositStatus.CLOSE),
      receipt: () => ({
        title: i18n.accountInfoScreen.closeDeposit.actionName,
        receiptType: IntegratedReceiptTypes.CLOSE_DEPOSIT,
        receiptInfo: { ...destinationInfo, depositNumber, currency, sourceDepositOwner },
      }),
      trace: {
        find: async () => {
          const deposits = await DepositUtils.askForDeposits({});
          const isOpen = deposits.some(
            (deposit) => deposit.depositNumber === depositNumber && deposit.status !== DepositStatus.CLOSE,
          );
          if (isOpen) return { is: 'notYet' };
          // An empty list may also mean that the bank couldn't load the deposits, so it doesn't prove that this one is
          // closed.
          return deposits.length === 0 ? undefined : { is: 'done', answer: undefined };
        },
      },
    });
  };

  private renderRows(): ReactNode {
    const texts = i18n.accountInfoScreen.closeDeposit;
    const { depositNumber, title, currency } = this.props.depositItem;
    const { totalAmount, destinationDepositNumber, destinationOwnerName } = this.props.destinationInfo;
    const amount = totalAmount === 0 ? '' : StringUtils.formatAmountWithCurrency(totalAmount, currency);
    const from: Rows = [
      [texts.depositReceipt, depositNumber],
      [texts.settlementAmountDepositName, this.state.sourceDepositOwner || title],
    ];
    const to: Rows = [
      [texts.settlingAmount, amount],
      [texts.settlementAmountDepositNumber, destinationDepositNumber],
      [texts.settlementAmountDepositName, cleanName(destinationOwnerName)],
    ];
    // With large letters, start with the receiver of the money, so that the customer doesn't have to scroll to see him.
    return <DetailRows rows={areLettersLarge() ? [...to, ...from] : [...from, ...to]} />;
  }

  override render(): ReactNode {
    const { loading } = this.state;
    const { confirm, cancel } = i18n.general;
    return (
      <ScreenView
        title={i18n.accountInfoScreen.closeDeposit.confirm}
        paddingHorizontal={0}
        footerButtons={[
          {
            text: confirm,
            style: 'danger',
            onPress: () => void this.lock.current?.carryOut(this.closeDeposit),
          },
          { text: cancel, style: 'secondary', onPress: () => this.navigationPop(true) },
        ]}
      >
        <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
          {!loading && <RowsPanel hasMargin={false}>{this.renderRows()}</RowsPanel>}
        </ScrollView>
        <ScreenLoader loading={loading} />
        {/* `PageLock` gives the customer time to read before he can confirm. That time must only start when the rows
           are shown. */}
        {!loading && <PageLock ref={this.lock} />}
      </ScreenView>
    );
  }
}

const styles = StyleSheet.create({ content: { padding: 15 } });
