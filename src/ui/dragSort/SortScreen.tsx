import type { ReactNode } from 'react';
import { AppConstants } from '#/app/AppConstants';
import { i18n } from '#/i18n';
import { vibrate } from '#/platform/vibration';
import { Constants } from '#/theme/Constants';
import { Icons } from '#/theme/Icons';
import { UserHelpUtils } from '#/utils/customer/UserHelpUtils';
import { AutoDragSortableView } from './AutoDragSortableView';
import { BaseScreen } from '../base/BaseScreen';
import { EmptyListResult } from '../lists/EmptyListResult';
import { grown } from '../styles/grown';
import { ScreenView } from '../screen/ScreenView';

export interface SortScreenProps<Item> {
  /** The records of the list, from top to bottom. */
  readonly data?: readonly Item[];
}

const BEFORE_HELP = 500;
const { HELP_SORT_CARDS_AND_DEPOSITS } = AppConstants.USER_HELP_KEYS;

/** Base of the screens on which the customer sorts a list by dragging its rows. */
export abstract class SortScreen<Item extends object, P extends object = object> extends BaseScreen<
  P & SortScreenProps<Item>
> {
  /** The new order, from top to bottom. Undefined until a row is moved. */
  private moved?: readonly Item[];
  private timer?: ReturnType<typeof setTimeout>;

  protected abstract keyOf(item: Item): string;
  protected abstract renderItem(item: Item): ReactNode;
  /** Saves the new order. Throws if that fails. */
  protected abstract keep(items: readonly Item[]): Promise<void> | void;

  override componentDidMount(): void {
    this.timer = setTimeout(() => this.showHelp(), BEFORE_HELP);
  }

  override componentWillUnmount(): void {
    clearTimeout(this.timer);
  }

  private showHelp(forceShow = false): void {
    const { sortHelpText: message } = i18n.accountInfoScreen;
    // If the help about sorting can't be shown or isn't read, it is shown again next time.
    UserHelpUtils.showHelpInAlert({
      message,
      key: HELP_SORT_CARDS_AND_DEPOSITS,
      scope: this,
      forceShow,
    }).catch(() => undefined);
  }

  /** The new order, or undefined if every row is back in its place. */
  private getNewOrder(): readonly Item[] | undefined {
    const { data = [] } = this.props;
    const isChanged = this.moved?.some((item, at) => {
      const before = data[at];
      return !before || this.keyOf(before) !== this.keyOf(item);
    });
    return isChanged ? this.moved : undefined;
  }

  private readonly save = async (): Promise<void> => {
    const order = this.getNewOrder();
    try {
      if (order) await this.keep(order);
      this.navigationPop();
    } catch {
      this.showError();
    }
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
    const { title, data } = this.props;
    const { help, saveChanges } = i18n.general;
    return (
      <ScreenView
        title={title}
        paddingHorizontal={0}
        topBarActionButtons={[
          { icon: Icons.generalMedium.help, tooltip: help, onPress: () => this.showHelp(true) },
        ]}
        footerButtons={[{ text: saveChanges, icon: Icons.success, onPress: () => void this.save() }]}
      >
        {data?.length ? (
          <AutoDragSortableView
            dataSource={data}
            renderItem={(item) => this.renderItem(item)}
            keyExtractor={(item) => this.keyOf(item)}
            childrenWidth={Constants.screenWidth}
            childrenHeight={grown(Constants.sortableDepositCardChildrenHeight)}
            delayLongPress={150}
            slideDuration={200}
            maxScale={1}
            minOpacity={1}
            onDragStart={() => vibrate(5)}
            onDataChange={(items) => (this.moved = items)}
          />
        ) : (
          <EmptyListResult message={i18n.messages.noItemToShow} />
        )}
      </ScreenView>
    );
  }
}
