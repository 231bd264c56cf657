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
  /** The picture as PNG in base64. */
  readonly file: string;
  readonly defaultColor?: string;
}

/** The amounts and designs that the bank offers for gift cards. */
export class GiftCard {
  private static instance?: GiftCard;

  giftCardConfig?: GiftCardConfig;
  giftCardImages?: readonly GiftCardImage[];
  /** Step of the amount slider. */
  giftCardRangeAmount?: number;

  static getInstance(): GiftCard {
    return (GiftCard.instance ??= new GiftCard());
  }
}
