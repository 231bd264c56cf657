import type { ImageSourcePropType } from 'react-native';
import { i18n } from '#/i18n';
import { Images } from '#/theme/Images';

export interface Intro {
  readonly image: ImageSourcePropType;
  readonly title: string;
  readonly description: string;
  readonly buttonTitle: string;
}

/** What a service is good for, by the name under which the device remembers that it was told. */
export const intros = {
  GIFT_CARD: (): Intro => ({ image: Images.virtualGiftCard.intros.slide1, ...i18n.giftCard.intro }),
  CHARGE_GIFT_CARD: (): Intro => {
    const { title: buttonTitle, intro } = i18n.giftCard.chargeGiftCard;
    const { title, description1, description2, description3 } = intro;
    const description = [description1, description2, description3].join('\n\n');
    return { image: Images.giftCard.charge, title, description, buttonTitle };
  },
  POL_PAY: (): Intro => ({
    image: Images.polpay.intros.slide1,
    title: i18n.polpay.screenTitle,
    description: i18n.polpay.polpayAgreement,
    buttonTitle: i18n.general.start,
  }),
} as const;
