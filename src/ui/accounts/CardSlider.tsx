import { type ReactNode } from 'react';
import { Bank } from '#/app/Bank';
import { i18n } from '#/i18n';
import type { CardListItem, CardRecord } from '#/models/CardRecord';
import { Images } from '#/theme/Images';
import { useAccounts } from '#/utils/accounts/useAccounts';
import { CardUtils } from '#/utils/cards/CardUtils';
import { openSheet, type SheetProps } from '../sheets/openSheet';
import { Sheet } from '../sheets/Sheet';
import { FactList } from '../facts/FactList';
import { fact } from '../facts/facts';
import { AccountSlider, type AccountSliderProps } from './AccountSlider';
import { CardSliderItem } from './CardSliderItem';
import { CardSliderItemZarvin } from './CardSliderItemZarvin';
import { CardStatus } from './cardViewEnums';
import { sliderOrder } from './sliderOrder';

export interface CardSliderProps extends AccountSliderProps<CardListItem, CardRecord> {
  /** Cards, and among them the requests for new ones. */
  readonly cardSliderItems?: readonly CardListItem[];
  /** The owner has chosen which cards are shown and in which order. */
  readonly isInOrder?: boolean;
}

/** The bank of the first build draws its own cards its own way, as long as they can be used. */
const hasOwnFace = (card: CardListItem): boolean =>
  Bank.getInstance().bankId === 'zarvin' &&
  CardUtils.isLocalCard(card.pan ?? '') &&
  (!('status' in card) || !card.status || card.status === CardStatus.OK);

/** The customer's cards side by side. */
export class CardSlider extends AccountSlider<CardListItem, CardSliderItem, CardSliderProps> {
  protected getItems(): readonly CardListItem[] {
    const { cardSliderItems = [], isInOrder = false } = this.props;
    return isInOrder ? cardSliderItems : sliderOrder(cardSliderItems);
  }

  protected keyOf(item: CardListItem): string {
    if (!CardUtils.isCardRequest(item)) return item.pan;
    return `${item.requestType} ${item.pan ?? item.previousPan} ${item.creationDate}`;
  }

  protected describe() {
    const { cards, noCardForSlider, errorCardList } = i18n.accountInfoScreen;
    return {
      label: cards,
      image: Images.emptyLists.cardSliderEmpty,
      empty: noCardForSlider,
      failed: errorCardList,
    };
  }

  getCardItem = (index: number): CardListItem | undefined => this.getItems()[index];

  /** The cards without the requests for new ones; they come first, so places are the slider's own. */
  getSliderData = (): CardRecord[] =>
    this.getItems().filter((item): item is CardRecord => !CardUtils.isCardRequest(item));

  /** Without a card the one in sight is meant; a new list may have put another one there. */
  fadeOutSelectedCard = (onDone?: () => void, card?: CardRecord): void => {
    const face = this.getFace(card);
    if (face) face.fadeOutCard(onDone);
    else onDone?.();
  };

  protected renderFace(item: CardListItem, keep: (face: CardSliderItem | null) => void): ReactNode {
    const { showMoreButton, itemFooterView, itemFooterButton, onItemFooterButtonPress } = this.props;
    const Face = hasOwnFace(item) ? CardSliderItemZarvin : CardSliderItem;
    // Requests have neither numbers to copy nor a strip.
    const card = item as CardRecord;
    return (
      <Face
        ref={keep}
        cardItem={item}
        showMoreButton={showMoreButton}
        onMoreButtonPress={() => openSheet(CardMore, { card })}
        itemFooterView={itemFooterView}
        itemFooterButton={itemFooterButton}
        onItemFooterButtonPress={() => onItemFooterButtonPress?.(card)}
      />
    );
  }
}

/** What the face of a card has no place for. */
function CardMore({ sheet, card }: SheetProps & { readonly card: CardRecord }): ReactNode {
  useAccounts();
  const { iban, deposit, revivalExpireDate, revivalExpireDateCount, cardInfo } = i18n.accountInfoScreen;
  const { depositNumber, revivalExpireYear: year, revivalExpireMonth: month } = card;
  return (
    <Sheet sheet={sheet} label={cardInfo}>
      <FactList
        look="dashes"
        facts={[
          { ...fact(iban, CardUtils.getIbanNumber(card)), copied: 'iban' },
          { ...fact(deposit, depositNumber), copied: 'deposit' },
          Boolean(year && month) && fact(revivalExpireDate, `${year}/${month}`),
          fact(revivalExpireDateCount, card.revivalExpireDateCount),
        ]}
      />
    </Sheet>
  );
}
