import type { ReactNode } from 'react';
import { AppConstants } from '#/app/AppConstants';
import { i18n } from '#/i18n';
import { CardModel } from '#/models/CardModel';
import { DepositModel } from '#/models/DepositModel';
import { vibrate } from '#/platform/vibration';
import { Constants } from '#/theme/Constants';
import { Icons } from '#/theme/Icons';
import { type Account, numberOf } from '#/ui/accounts/accountRecords';
import { ViewUtils } from '#/ui/accounts/ViewUtils';
import { AutoDragSortableView } from '#/ui/AutoDragSortableView';
import { BaseScreen } from '#/ui/BaseScreen';
import { ScreenView } from '#/ui/ScreenView';
import { CardUtils } from '#/utils/CardUtils';
import { DepositUtils } from '#/utils/DepositUtils';
import { UserHelpUtils } from '#/utils/UserHelpUtils';

const { SORT_SCREEN_DATA_TYPES, USER_HELP_KEYS } = AppConstants;
const BEFORE_HELP = 500;

interface Props {
  /** In the order of the slider. */
  readonly data: readonly Account[];
  /** One of `SORT_SCREEN_DATA_TYPES`. */
  readonly activeTab: number;
  /** Called after the new order has been kept. */
  readonly onSubmit?: () => void;
}

/** Lets the customer put his cards, or his deposits, in order. */
export class SortDepositOrCards extends BaseScreen<Props> {
  /** Numbers from top to bottom, once a row has been moved. */
  private order?: readonly string[];
  private timer?: ReturnType<typeof setTimeout>;

  override componentDidMount(): void {
    this.timer = setTimeout(() => this.showHelp(), BEFORE_HELP);
  }

  override componentWillUnmount(): void {
    clearTimeout(this.timer);
  }

  private showHelp(forceShow = false): void {
    const { sortHelpText: message } = i18n.accountInfoScreen;
    const key = USER_HELP_KEYS.HELP_SORT_CARDS_AND_DEPOSITS;
    // Unread, the help comes again another time.
    UserHelpUtils.showHelpInAlert({ message, key, scope: this, forceShow }).catch(() => undefined);
  }

  private readonly noteOrder = (rows: readonly Account[]): void => {
    this.order = rows.map((row) => numberOf(row) ?? '');
  };

  private get isOfCards(): boolean {
    return this.props.activeTab === SORT_SCREEN_DATA_TYPES.CARD;
  }

  /** The order to keep; the lists read it from its end. Nothing when it is kept already. */
  private getNewOrder(): string[] | undefined {
    if (!this.order) return undefined;
    const order = [...this.order].reverse();
    const kept = this.isOfCards
      ? CardModel.getInstance().sortedCards
      : DepositModel.getInstance().sortedDeposits;
    return kept?.join() === order.join() ? undefined : order;
  }

  private readonly save = async (): Promise<void> => {
    const order = this.getNewOrder();
    if (order) {
      try {
        await (this.isOfCards ? CardUtils.saveSortedCardItems : DepositUtils.saveSortedDepositItems)(order);
      } catch {
        this.showError();
        return;
      }
      this.props.onSubmit?.();
    }
    this.navigationPop();
  };

  override onBackPress(): void {
    if (!this.getNewOrder()) {
      this.navigationPop();
      return;
    }
    const { alert: title, yes, no } = i18n.general;
    this.showAlert({
      title,
      message: i18n.accountInfoScreen.sortUnsavedChangeMessage,
      cancelable: true,
      buttons: [
        { text: yes, style: 'success', onPress: () => void this.save() },
        { text: no, style: 'default', onPress: () => this.navigationPop() },
      ],
    });
  }

  override render(): ReactNode {
    const { help, saveChanges } = i18n.general;
    return (
      <ScreenView
        ref={(frame) => void (this._screenView = frame)}
        title={this.props.title}
        paddingHorizontal={0}
        topBarActionButtons={[
          { icon: Icons.generalMedium.help, tooltip: help, onPress: () => this.showHelp(true) },
        ]}
        footerButtons={[{ text: saveChanges, icon: Icons.success, onPress: () => void this.save() }]}
      >
        <AutoDragSortableView
          dataSource={this.props.data}
          renderItem={(item) => ViewUtils.renderSortListItem(item)}
          keyExtractor={(item) => numberOf(item) ?? ''}
          childrenWidth={Constants.screenWidth}
          childrenHeight={Constants.sortableDepositCardChildrenHeight}
          delayLongPress={150}
          slideDuration={200}
          maxScale={1}
          minOpacity={1}
          onDragStart={() => vibrate(5)}
          onDataChange={this.noteOrder}
        />
      </ScreenView>
    );
  }
}
