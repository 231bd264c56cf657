import { GiftCard } from '#/app/GiftCard';

export const toPicture = (file: string): string => `data:image/png;base64,${file}`;

export const ImageUtils = {
  /** The picture as a data URI; `undefined` if the bank no longer offers it. */
  getImageWithId(imageId?: string): string | undefined {
    const image = GiftCard.getInstance().giftCardImages?.find((one) => one.imageId === imageId);
    return image && toPicture(image.file);
  },
} as const;
