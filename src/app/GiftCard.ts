export interface Amount {
  readonly amount: number;
  readonly currency: string;
}

export interface GiftCardConfig {
  readonly minChargeAmount: Amount;
  readonly maxChargeAmount: Amount;
  readonly allowedChargeAmounts?: readonly number[];
  readonly allowChargeLessThanMaxChargeAmount?: boolean;
  readonly allowChargeWithArbitraryAmount?: boolean;
}

export interface GiftCardImage {
  readonly imageId: string;
  /** The design of a gift card, as a PNG picture in base64. */
  readonly file: string;
  readonly defaultColor?: string;
}

/** The amounts and designs that the bank offers for gift cards. */
export class GiftCard {
  private static instance?: GiftCard;

  giftCardConfig?: GiftCardConfig;
  giftCardImages?: readonly GiftCardImage[];
  /** The slider with which the customer chooses a gift card's amount moves in steps of this size. */
  giftCardRangeAmount?: number;

  static getInstance(): GiftCard {
    return (GiftCard.instance ??= new GiftCard());
  }
}
