import type { ImageSourcePropType } from 'react-native';
import { GeneralUtils } from '#/kit/utils';
import { CustomerColors } from '#/theme/CustomerColors';
import { CustomerImages } from '#/theme/CustomerImages';

/** How a gift card looks, from its design to the receipt. */
export interface GiftCardUIProps {
  readonly imageId?: string;
  readonly backgroundColor?: string;
  readonly selectedText?: string;
  readonly logo?: ImageSourcePropType;
  /** Behind the face alone, and behind the face with the card's data. */
  readonly backgroundImage?: ImageSourcePropType;
  readonly backgroundImagePreview?: ImageSourcePropType;
  /** Its texts are light then, whatever display the app runs in. */
  readonly isDark?: boolean;
  /** Shows the card's data too. */
  readonly isPreviewModal?: boolean;
  /** The data are still to come. */
  readonly isEmptyCard?: boolean;
}

export const cardModes = {
  light: () => ({
    backgroundImage: CustomerImages.giftCardBackgroundLight,
    backgroundImagePreview: CustomerImages.giftCardBackgroundPreviewLight,
    logo: GeneralUtils.isRtl() ? CustomerImages.giftCardLogoLight : CustomerImages.giftCardLogoLatinLight,
    isDark: false,
  }),
  dark: () => ({
    backgroundImage: CustomerImages.giftCardBackgroundDark,
    backgroundImagePreview: CustomerImages.giftCardBackgroundPreviewDark,
    logo: GeneralUtils.isRtl() ? CustomerImages.giftCardLogoDark : CustomerImages.giftCardLogoLatinDark,
    isDark: true,
  }),
} as const;

export type CardMode = keyof typeof cardModes;

/** Their names are texts, `giftCard.colours`. */
export const ColorCode = {
  get PRIMARY() {
    return CustomerColors.primary;
  },
  RED: '#CC295A',
  BLUE: '#1C64F2',
  ORANGE: '#FF8A4C',
  GREEN: '#31C48D',
  LIGHTRED: '#F05252',
} as const;
