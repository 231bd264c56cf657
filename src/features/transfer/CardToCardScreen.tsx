import { createRef, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { ScreensName } from '#/app/ScreensName';
import { System } from '#/app/System';
import { i18n } from '#/i18n';
import {
  AddCardModal,
  BaseScreen,
  CardPicker,
  CustomText,
  FormScroll,
  openSheet,
  PanelContainer,
  ScreenView,
} from '#/kit/ui';
import { AppConstants, ClipboardUtils, SessionManager, StringUtils } from '#/kit/utils';
import type { CardRecord } from '#/models/CardRecord';
import { storage } from '#/platform/storage';
import { Icons } from '#/theme/Icons';
import { CardItemRow } from '#/ui/accounts/CardItemRow';
import { AmountInput } from '#/ui/inputs/AmountInput';
import type { ScannedDestination } from '#/ui/destinations/ViewUtils';
import { pickContact } from './destination/ContactsSheet';
import { DestinationInput } from './destination/DestinationInput';
import { TransferPayment } from './payment/TransferPayment';

interface State {
  readonly source?: CardRecord;
  /** The card that paid last time; `undefined` until it has been read from the storage, `null` if there is none. */
  readonly defaultSourceCard?: string | null;
}

const { DEFAULT_CARD_FOR_TRANSACTION } = AppConstants.ASYNC_STORAGE_KEYS;
/**
 * Cards saved on the phone have no `cif` (customer number). The app doesn't know their status, so the bank decides when
 * they pay.
 */
const isUsable = ({ cif, status, type }: CardRecord): boolean =>
  !cif || (status === 'OK' && type === 'DEBIT');

/** A transfer from card to card, entered on a single screen. */
export class CardToCardScreen extends BaseScreen<object, State> {
  override state: State = {};

  private readonly amount = createRef<AmountInput>();
  private readonly destination = createRef<DestinationInput>();
  private readonly payment = createRef<TransferPayment>();
  private readonly cards = createRef<CardPicker>();

  override componentDidMount(): void {
    this.subscribe([AppConstants.OBSERVER_TOPICS.CLEAR_TRANSFER_AMOUNT], () =>
      this.amount.current?.setValue(''),
    );
    storage.get(DEFAULT_CARD_FOR_TRANSACTION).then(
      (defaultSourceCard) => this.setState({ defaultSourceCard }),
      () => this.setState({ defaultSourceCard: null }),
    );
    void this.setDestinationFromClipboard();
  }

  private async setDestinationFromClipboard(): Promise<void> {
    const copied = await ClipboardUtils.getCardFromClipboard();
    if (copied && this.destination.current?.isEmpty()) this.destination.current.setDestination(copied);
  }

  private readonly chooseSource = (source?: CardRecord): void => {
    this.setState({ source });
    // If saving fails, the customer just chooses the card again next time.
    if (source) storage.set(DEFAULT_CARD_FOR_TRANSACTION, source.pan).catch(() => undefined);
  };

  private readonly addCard = async (): Promise<void> => {
    const card = await openSheet(AddCardModal).answer;
    if (card) this.cards.current?.setValue(card.pan);
  };

  private readonly openContacts = async (): Promise<void> => {
    const contact = await pickContact(this.state.source?.pan);
    if (contact) this.destination.current?.setDestination(contact.value);
  };

  private readonly takeCode = ({ type, value }: ScannedDestination): boolean => {
    if (type.toUpperCase() !== 'CARD' || !value) return false;
    this.destination.current?.setDestination(value);
    return true;
  };

  private readonly handleMainButtonPress = (): void => {
    const { source } = this.state;
    const { selectSourceCard, enterAmount } = i18n.transfer.validation;
    const amount = StringUtils.removeCommasFromAmount(this.amount.current?.getValue() ?? '');
    const { current: input } = this.destination;
    if (!source) this.showMistake(selectSourceCard);
    else if (!amount) this.showMistake(enterAmount);
    else if (!input?.isValid()) return;
    else if (input.getDestination() === source.pan) this.showError(i18n.transferReport.pansMustNotBeSame);
    else {
      void this.payment.current?.start({
        transferType: 'cardToCard',
        sourceType: 'CARD',
        source,
        destinationType: 'CARD',
        destination: input.getDestination(),
        owner: input.getOwnerInfo(),
        amount,
        currency: System.getInstance().mivoServerConfigs.currencyCode,
      });
    }
  };

  override render(): ReactNode {
    const { defaultSourceCard } = this.state;
    const contacts = {
      icon: Icons.menuIcons.contacts.V3,
      iconSize: 24,
      accessibilityLabel: i18n.contact.contacts,
      onPress: () => void this.openContacts(),
    };
    const addCard = {
      icon: Icons.generalMedium.plus,
      tooltip: i18n.accountInfoScreen.addCard,
      onPress: () => void this.addCard(),
    };
    return (
      <ScreenView
        title={i18n.transfer.transferTypes.cardToCard}
        paddingHorizontal={0}
        topBarActionButtons={SessionManager.isLogin() ? undefined : [addCard]}
        footerButtons={[{ text: i18n.general.continue, onPress: this.handleMainButtonPress }]}
      >
        <FormScroll showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
          {defaultSourceCard !== undefined && (
            <View style={styles.source}>
              <CardPicker
                placeholder={i18n.transferReport.sourceCard}
                required
                ref={this.cards}
                filter={isUsable}
                defaultValue={defaultSourceCard ?? undefined}
                customInputView={({ item }) => <CardItemRow item={item} />}
                onSelectItem={this.chooseSource}
                onEmptyPress={SessionManager.isLogin() ? undefined : () => void this.addCard()}
                noSelectedView={<CustomText quiet>{i18n.transfer.validation.selectSourceCard}</CustomText>}
              />
            </View>
          )}
          <PanelContainer hasShadow>
            <AmountInput ref={this.amount} />
            <View style={styles.destination}>
              <DestinationInput
                ref={this.destination}
                destinationType="CARD"
                buttons={SessionManager.isLogin() ? [contacts] : []}
                onQrScannerScanned={this.takeCode}
              />
            </View>
          </PanelContainer>
        </FormScroll>
        <TransferPayment ref={this.payment} callbackScreen={ScreensName.transfer.cardToCard} isProvenByPin />
      </ScreenView>
    );
  }
}

const styles = StyleSheet.create({
  content: { paddingTop: 10 },
  source: { marginHorizontal: 15, marginBottom: 15 },
  destination: { marginTop: 15 },
});
