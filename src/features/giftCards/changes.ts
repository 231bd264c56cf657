import { GiftCard } from '#/app/GiftCard';
import { ScreensName } from '#/app/ScreensName';
import { i18n } from '#/i18n';
import { Order } from '#/kit/ui';
import { Apis } from '#/network/Apis';
import type { GiftCardToken } from '#/network/apis/GiftCardApi';
import { tellOfDoubt } from '#/security/payment/doubt';
import type { Whereabouts } from '#/security/payment/Order';
import { endOfTomorrow } from '#/utils/dates/endOfTomorrow';

/** The two screens that list bought gift cards: designed ones and plain ones. */
export const designedCards = (): Whereabouts => ({
  screenName: ScreensName.newGiftCard.list,
  title: i18n.giftCard.virtualGiftCard,
});
export const plainCards = (): Whereabouts => ({
  screenName: ScreensName.virtualGiftCard.issuedGiftCards,
  title: i18n.giftCard.myGifts,
  passProps: { imageList: GiftCard.getInstance().giftCardImages },
});

/** The receiver's phone number that the bank has now for this card. */
async function askForReceiver(pan: string): Promise<string | undefined> {
  const { data } = await Apis.giftCard.getPurchasedGiftCardList({
    pan,
    issueDateFrom: 0,
    issueDateTo: endOfTomorrow().getTime(),
    length: 1,
  });
  return data.purchasedGiftCards?.find((card) => card.pan === pan)?.receiverMobile;
}

const SUBSCRIBER = -10;

interface ReceiverChange {
  readonly pan: string;
  readonly mobileNumber: string;
  readonly list: Whereabouts;
  /**
   * Called after the receiver was changed. The new activation code is missing if the response got lost and the bank has
   * only confirmed the change.
   */
  readonly onDone: (code: Partial<GiftCardToken>) => void;
}

/** Changes the phone number to which a bought card is sent. */
export const orderNewReceiver = ({ pan, mobileNumber, list, onDone }: ReceiverChange): Order =>
  new Order<Partial<GiftCardToken>>(Apis.giftCard.generateNewToken({ pan, mobileNumber }), {
    onDone,
    trace: {
      find: async () => {
        const receiver = await askForReceiver(pan);
        if (!receiver) return undefined;
        // Return 'notYet' instead of 'notDone', so that the customer isn't invited to try again: the bank would accept
        // a second change, and only its code would be valid.
        return receiver.slice(SUBSCRIBER) === mobileNumber.slice(SUBSCRIBER)
          ? { is: 'done', answer: {} }
          : { is: 'notYet' };
      },
      text: i18n.giftCard.unknownIfReceiverChanged,
      place: list,
    },
  });

/** Orders a new activation code, which makes the old one invalid. */
export const orderNewCode = (pan: string, onDone: (code: GiftCardToken) => void): Order =>
  new Order(Apis.giftCard.regenerateGiftCardToken({ pan }), {
    onDone,
    trace: { text: i18n.giftCard.unknownIfCodeIsValid },
    // If the answer gets lost, only tell the customer so. A second code does no harm, so he may stay on the screen and
    // try again.
    onUnknown: tellOfDoubt,
  });
