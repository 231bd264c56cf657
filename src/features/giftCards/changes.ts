import { GiftCard } from '#/app/GiftCard';
import { ScreensName } from '#/app/ScreensName';
import { i18n } from '#/i18n';
import { Order } from '#/kit/ui';
import { Apis } from '#/network/Apis';
import type { GiftCardToken } from '#/network/apis/GiftCardApi';
import { tellOfDoubt } from '#/security/payment/doubt';
import type { Whereabouts } from '#/security/payment/Order';
import { endOfTomorrow } from '#/utils/dates/endOfTomorrow';

/** The lists in which bought cards stand, one for each way of buying them. */
export const designedCards = (): Whereabouts => ({
  screenName: ScreensName.newGiftCard.list,
  title: i18n.giftCard.virtualGiftCard,
});
export const plainCards = (): Whereabouts => ({
  screenName: ScreensName.virtualGiftCard.issuedGiftCards,
  title: i18n.giftCard.myGifts,
  passProps: { imageList: GiftCard.getInstance().giftCardImages },
});

/** To whom the card goes, as the bank has it now. */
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
  /** The code is missing when the bank has told of the change only when it was asked. */
  readonly onDone: (code: Partial<GiftCardToken>) => void;
}

/** Gives a bought card to another phone. */
export const orderNewReceiver = ({ pan, mobileNumber, list, onDone }: ReceiverChange): Order =>
  new Order<Partial<GiftCardToken>>(Apis.giftCard.generateNewToken({ pan, mobileNumber }), {
    onDone,
    trace: {
      find: async () => {
        const receiver = await askForReceiver(pan);
        if (!receiver) return undefined;
        // The bank takes a second change as well, and then only the code of the later one is good.
        return receiver.slice(SUBSCRIBER) === mobileNumber.slice(SUBSCRIBER)
          ? { is: 'done', answer: {} }
          : { is: 'notYet' };
      },
      text: i18n.giftCard.unknownIfReceiverChanged,
      place: list,
    },
  });

/** A new activation code; the one before is worth nothing any more. */
export const orderNewCode = (pan: string, onDone: (code: GiftCardToken) => void): Order =>
  new Order(Apis.giftCard.regenerateGiftCardToken({ pan }), {
    onDone,
    trace: { text: i18n.giftCard.unknownIfCodeIsValid },
    // A second one does no harm, so the page stays.
    onUnknown: tellOfDoubt,
  });
