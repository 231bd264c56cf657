import type { Amount, GiftCardConfig, GiftCardImage } from '#/app/GiftCard';
import { api, command } from '../ApiManager';
import { ApiMapping } from '../ApiMapping';
import type { Fields } from '../fields';

const { giftCard } = ApiMapping;

interface ImageChanges {
  readonly deletedImageIds?: readonly string[];
  readonly newImageFiles?: readonly GiftCardImage[];
}

/** Prepared messages for one occasion. */
export interface GiftCardCategory {
  readonly categoryTitle: string;
  readonly giftCardCategoriesWithTexts?: readonly { readonly text: string }[];
}

/** A virtual card that the customer has bought. */
export interface PurchasedGiftCard {
  readonly pan: string;
  readonly title?: string;
  readonly amount?: Partial<Amount>;
  readonly receiverMobile: string;
  readonly imageId: string;
  readonly giftCardStatus: string;
  readonly issueDate?: number;
  readonly expireDate?: number;
}

export interface GiftCardDetails {
  readonly cvv2?: string;
  readonly expireDate?: number;
  readonly text?: string;
  readonly color?: string;
  readonly issueDate?: number;
}

export interface IssuedGiftCard {
  readonly holderName?: string;
  readonly pan: string;
  readonly cardExpirationDate?: number;
  readonly cvv2?: string;
  readonly token?: string;
  readonly tokenExpirationDate?: number;
  readonly issueDate?: number;
}

export interface GiftCardToken {
  readonly token: string;
  readonly tokenExpireDate?: number;
}

type Gift = 'chargeAmount' | 'currency' | 'imageId' | 'title?' | 'text?' | 'color?' | 'receiverMobile';

export const GiftCardApi = {
  /** Asks the bank for changed gift-card pictures and merges them into `held`. The caller stores the returned list. */
  async syncImages(
    held: readonly GiftCardImage[] = [],
    body: Fields<'availableImageIds?'> = {},
  ): Promise<GiftCardImage[]> {
    const { data } = await api(giftCard.syncImages).send<ImageChanges>(body);
    const deleted = new Set(data.deletedImageIds);
    return [...held.filter(({ imageId }) => !deleted.has(imageId)), ...(data.newImageFiles ?? [])];
  },
  getCategoriesAndTexts: api<{ giftCardCategoryDetail?: readonly GiftCardCategory[] }>(
    giftCard.getCategoriesAndTexts,
  ).empty(),
  getConfig: api<Partial<GiftCardConfig>>(giftCard.getConfig).empty(),
  issueNewVirtualGiftCardByCard: command('pays', giftCard.issueNewCardPayByCard)
    .answers<IssuedGiftCard>()
    .record<Fields<Gift | 'pan' | 'pin' | 'cvv2?' | 'expirationDate?'>>(),
  issueNewVirtualGiftCardByDeposit: command('pays', giftCard.issueNewCardPayByDeposit)
    .answers<IssuedGiftCard>()
    .record<Fields<Gift | 'depositNumber' | 'constraints?'>>(),
  getPurchasedGiftCardList: api<{
    totalCount?: number;
    purchasedGiftCards?: readonly PurchasedGiftCard[];
  }>(giftCard.getPurchasedGiftCardList).record<
    Fields<
      'pan?' | 'receiverMobile?' | 'issueDateFrom' | 'issueDateTo' | 'giftCardStatus?' | 'title?' | 'length'
    >
  >(),
  getGiftCardDetails: api<GiftCardDetails>(giftCard.getGiftCardDetails).record<Fields<'pan'>>(),
  generateNewToken: command('binds', giftCard.generateNewToken)
    .answers<GiftCardToken>()
    .record<Fields<'pan' | 'mobileNumber'>>(),
  regenerateToken: command('binds', giftCard.regenerateGiftCardToken)
    .answers<GiftCardToken>()
    .record<Fields<'pan'>>(),
};
