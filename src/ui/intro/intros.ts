import type { ImageSourcePropType } from 'react-native';
import { i18n } from '#/i18n';
import { Images } from '#/theme/Images';

export interface Intro {
  readonly image: ImageSourcePropType;
  readonly title: string;
  readonly description: string;
  /** The page shows its description as a bulleted list. */
  readonly isList?: boolean;
  readonly buttonTitle: string;
}

function introduceGenerator(): Intro[] {
  const { slide1, slide2, slide3 } = Images.otp.intros;
  const { title1, title2, title3, description1, description2, description3 } = i18n.intros.otp;
  const { continue: buttonTitle, start } = i18n.general;
  return [
    { image: slide1, title: title1, description: description1, buttonTitle },
    { image: slide2, title: title2, description: description2, buttonTitle },
    { image: slide3, title: title3, description: description3, buttonTitle: start },
  ];
}

/**
 * The introductions of services, page by page. The key is also the name under which the phone remembers that one was
 * shown.
 */
export const intros = {
  OTP: introduceGenerator,
  GIFT_CARD: (): Intro[] => [{ image: Images.virtualGiftCard.intros.slide1, ...i18n.giftCard.intro }],
  CHARGE_GIFT_CARD: (): Intro[] => {
    const { title: buttonTitle, intro } = i18n.giftCard.chargeGiftCard;
    const { title, description1, description2, description3 } = intro;
    const description = [description1, description2, description3].join('\n\n');
    return [{ image: Images.giftCard.charge, title, description, buttonTitle }];
  },
  POL_PAY: (): Intro[] => [
    {
      image: Images.polpay.intros.slide1,
      title: i18n.polpay.screenTitle,
      description: i18n.polpay.polpayAgreement,
      isList: true,
      buttonTitle: i18n.general.start,
    },
  ],
} as const;
