import { createRef, type ReactNode } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { AddCardModal, BaseComponent, CardSlider, openSheet } from '#/kit/ui';
import {
  AccountUtils,
  AppConstants,
  CardUtils,
  PermissionUtils,
  Permissions,
  SessionManager,
} from '#/kit/utils';
import type { CardListItem, CardRequestReportItem } from '#/models/CardRecord';
import { ViewUtils } from '#/ui/accounts/ViewUtils';
import { ActionSheet } from './AccountActions';
import { CardDetails } from './CardDetails';

/** Nobody waits longer for his cards because the news of new ones are late. */
const PATIENCE = 1500;

interface State {
  /** Cards that were asked for and are on their way; unset until they are known. */
  readonly requests?: readonly CardRequestReportItem[];
}

/** The customer's cards, and what he can do with the one in view. */
export class CardManagement extends BaseComponent<object, State> {
  // The slider waits for the requests rather than moving under the finger.
  override state: State = {
    requests:
      SessionManager.isLogin() && PermissionUtils.userHasPermissions(Permissions.REPORT_CARD_REQUEST_LIST)
        ? undefined
        : [],
  };

  readonly _cardSlider = createRef<CardSlider>();
  private readonly details = createRef<CardDetails>();
  private isReportAsked = false;
  private timer?: ReturnType<typeof setTimeout>;

  override componentDidMount(): void {
    this.subscribe<CardRequestReportItem[]>([AppConstants.OBSERVER_TOPICS.CARD_REPORTS], ({ data }) =>
      this.receiveReport(data),
    );
    AccountUtils.observe(this, this.takeCards);
    void AccountUtils.loadMissing();
    this.takeCards();
  }

  override componentWillUnmount(): void {
    clearTimeout(this.timer);
  }

  showAddCardModal = async (): Promise<void> => {
    const card = await openSheet(AddCardModal).answer;
    if (card) ViewUtils.snapToSliderItem(() => this._cardSlider.current, card);
  };

  private readonly takeCards = (): void => {
    if (SessionManager.isLogin() && !this.isReportAsked && CardUtils.getCardReportInfo()) {
      this.isReportAsked = true;
      this.timer = setTimeout(() => this.setState(({ requests = [] }) => ({ requests })), PATIENCE);
    }
    this.forceUpdate(this.selectShown);
  };

  private receiveReport(requests: readonly CardRequestReportItem[] = []): void {
    const open = requests
      .filter(({ requestStatus }) => requestStatus !== CardUtils.cardReplicateStatus.PHYSICAL_ISSUED)
      .sort((one, other) => (one.creationDate ?? 0) - (other.creationDate ?? 0));
    this.setState({ requests: open }, this.selectShown);
  }

  /** Another card may have come to the place in view. */
  private readonly selectShown = (): void => {
    const slider = this._cardSlider.current;
    if (slider) this.select(slider.getCardItem(slider.getCurrentSliderIndex()));
  };

  private readonly select = (item?: CardListItem): void => this.details.current?.setSelectedCard(item);

  override render(): ReactNode {
    const { requests } = this.state;
    const { data, initialized, error, loading } = CardUtils.getCards();
    // Whoever has no card and tries again sees that he is heard.
    const isReady = initialized && requests !== undefined && (data.length > 0 || !loading);
    return (
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
        <CardSlider
          ref={this._cardSlider}
          cardSliderItems={[...(requests ?? []), ...data]}
          loading={!isReady && !error}
          error={Boolean(error)}
          onSnapToItem={this.select}
          loadingColor="light"
          showMoreButton
          refreshFunction={() => void AccountUtils.loadDepositsAndCardsFromServer()}
        />
        {isReady && data.length > 0 ? (
          <CardDetails ref={this.details} getCardSliderRef={() => this._cardSlider.current} />
        ) : (
          <ActionSheet />
        )}
      </ScrollView>
    );
  }
}

const styles = StyleSheet.create({ content: { flexGrow: 1 } });
