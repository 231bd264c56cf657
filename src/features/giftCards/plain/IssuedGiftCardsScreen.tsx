import { createRef, type ReactNode } from 'react';
import type { GiftCardImage } from '#/app/GiftCard';
import { ScreensName } from '#/app/ScreensName';
import { i18n } from '#/i18n';
import { BaseScreen, ListFilter, PagedList, ScreenView } from '#/kit/ui';
import { AppConstants } from '#/kit/utils';
import type { PurchasedGiftCard } from '#/network/apis/GiftCardApi';
import { toPicture } from '../ImageUtils';
import { type GiftCardFilter, loadPurchases } from '../purchases';
import { GiftCardTile } from './GiftCardTile';

interface Props {
  readonly imageList?: readonly GiftCardImage[];
  readonly filteredParameters?: GiftCardFilter;
}

/** The plain gift cards that the customer has bought. */
export class IssuedGiftCardsScreen extends BaseScreen<Props> {
  private readonly list = createRef<PagedList<PurchasedGiftCard>>();
  private readonly filter = new ListFilter<GiftCardFilter>(
    this,
    ScreensName.virtualGiftCard.cardListFilter,
    this.props.filteredParameters ?? {},
    { title: () => i18n.giftCard.purchasedCardsFilterScreen },
  );

  override componentDidMount(): void {
    this.subscribe(
      [AppConstants.OBSERVER_TOPICS.UPDATE_GIFT_CARD_MOBILE_NUMBER],
      () => void this.list.current?.refresh(),
    );
  }

  private findPicture({ imageId }: PurchasedGiftCard): string | undefined {
    const image = this.props.imageList?.find((one) => one.imageId === imageId);
    return image && toPicture(image.file);
  }

  private open(item: PurchasedGiftCard): void {
    this.navigateTo({
      screenName: ScreensName.virtualGiftCard.cardDetail,
      title: i18n.giftCard.giftCardDetails,
      passProps: { item, file: this.findPicture(item) },
    });
  }

  override render(): ReactNode {
    return (
      <ScreenView paddingHorizontal={0} topBarActionButtons={[this.filter.button]}>
        <PagedList
          ref={this.list}
          load={() => loadPurchases(this.filter.value)}
          query={this.filter.value}
          showAll={this.filter.showAll}
          keyOf={({ pan }) => pan}
          renderItem={(card) => (
            <GiftCardTile card={card} file={this.findPicture(card)} onPress={() => this.open(card)} />
          )}
          emptyMessage={i18n.kartabl.emptyMessage}
        />
      </ScreenView>
    );
  }
}
