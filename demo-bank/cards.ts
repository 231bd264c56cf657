import type { Customer } from './customers';
import { say } from './deposits';
import type { Language, Text } from './texts';

export interface Card {
  readonly pan: string;
  readonly depositNumber: string;
  readonly type: 'DEBIT' | 'CREDIT' | 'BONUS' | 'LOAN' | 'GIFT';
  nickname: Text | string;
  status: string;
  statusCause: string;
  readonly expires: number;
  secondPin: string;
  readonly cvv2: string;
}

/** Somebody's card that the customer keeps at hand for transfers. */
export interface FavouriteCard {
  readonly id: number;
  readonly pan: string;
  readonly ownerName: string;
  readonly nickName: string;
  readonly expireYear?: string;
  readonly expireMonth?: string;
}

export function describeCard(card: Card, owner: Customer, language: Language) {
  const isUsable = card.status === 'OK';
  return {
    card: {
      pan: card.pan,
      nickname: say(card.nickname, language),
      depositNumber: card.depositNumber,
      expirationDate: new Date(card.expires).toISOString(),
      type: card.type,
      status: card.status,
      statusCause: card.statusCause,
      EPaymentInformation: {
        EPaymentStatus: isUsable ? 'ACTIVE' : 'HOT',
        secondOtpStatus: 'INACTIVE',
      },
      otpCardStatus: 'INACTIVE',
      revivalExpireDateCount: 0,
      secondPinState: {
        secondPinType: {
          staticPinActivated: isUsable,
          limitedStaticPinActivated: false,
          otpActivated: false,
        },
        ePaymentStatus: isUsable ? 'OK' : 'INACTIVE',
        staticSecondPinActivated: isUsable,
      },
    },
    customer: {
      firstName: owner.firstName[language],
      lastName: owner.lastName[language],
      cif: owner.cif,
    },
  };
}
