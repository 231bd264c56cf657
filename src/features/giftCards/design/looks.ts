import type { ImageSourcePropType } from 'react-native';
import { GeneralUtils } from '#/kit/utils';
import { CustomerColors } from '#/theme/CustomerColors';
import { CustomerImages } from '#/theme/CustomerImages';

/** The design of a gift card, from the first choice to the receipt. */
export interface GiftCardUIProps {
  readonly imageId?: string;
  readonly backgroundColor?: string;
  readonly selectedText?: string;
  readonly logo?: ImageSourcePropType;
  /** The background of the card's front; `backgroundImagePreview` is for the card with its data. */
  readonly backgroundImage?: ImageSourcePropType;
  readonly backgroundImagePreview?: ImageSourcePropType;
  /** True for a dark card with light text. This doesn't depend on the app's dark mode. */
  readonly isDark?: boolean;
  /** Also shows the card's data. */
  readonly isPreviewModal?: boolean;
  /** Shows placeholders instead of the card's data. */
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

/** The colours to choose from. Their names are in the texts, at `giftCard.colours`. */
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
