import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { i18n } from '#/i18n';
import { CustomText } from '#/kit/ui';
import { CardUtils, StringUtils } from '#/kit/utils';
import type { CardRecord } from '#/models/CardRecord';
import type { Proofs } from '#/models/PaymentInfo';
import { Apis } from '#/network/Apis';
import type { FirstPinService } from '#/network/apis/CardApi';
import type { Trace } from '#/security/payment/Order';
import { SignServiceNames } from '#/security/certificates/SignServiceNames';
import { findChangedCard } from '../findChangedCard';
import { CardPinSheet, type CardPinSheetProps } from './CardPinSheet';

interface CardFirstPasswordProps extends CardPinSheetProps {
  readonly serviceType: FirstPinService;
  readonly setCardFirstPin: (card: CardRecord) => void;
}

const LENGTH = 4;

/** Sets the card's first PIN, for cash machines and card terminals. A blocked card can be used again afterwards. */
export class CardFirstPassword extends CardPinSheet<CardFirstPasswordProps> {
  protected override getTitle(): string {
    const { disableCardsFirstPinTitle, okCardsFirstPinTitle, activateBlockedCard } = i18n.changeFirstPin;
    return {
      SET_CARD_FIRST_PIN: disableCardsFirstPinTitle,
      CHANGE_CARD_FIRST_PIN: okCardsFirstPinTitle,
      UNBLOCK_CARD: activateBlockedCard,
    }[this.props.serviceType];
  }

  protected override get newPinTitle(): string {
    return i18n.changeFirstPin.newFirstPassword;
  }

  protected override getServiceType = (): string => this.props.serviceType;

  /** Setting a card's first PIN, changing it and unblocking the card are all signed under the same service name. */
  protected override getSignServiceName = (): string => SignServiceNames.setCardFirstPin;

  protected override checkFirstStep = (): string | undefined => this.checkCardData();

  protected override checkSecondStep(): string | undefined {
    const { firstPinAndRepeatMismatch, minLengthFirstPin } = i18n.changeFirstPin;
    return this.checkNewPin(LENGTH, firstPinAndRepeatMismatch, minLengthFirstPin);
  }

  protected override getRequest() {
    const { serviceType, cardItem: card } = this.props;
    const { cvv2, newPin } = this.entry;
    return { serviceType, cvv2, pan: card.pan, expDate: CardUtils.expiryCode(card), pin: newPin };
  }

  protected override preview() {
    return Apis.card.cardFirstPinPreview({ serviceType: this.props.serviceType });
  }

  protected override write(constraints?: Proofs) {
    const request = { ...this.getRequest(), ...(constraints && { constraints }) };
    return Apis.card.cardFirstPin(request);
  }

  protected override onDone(card: CardRecord): void {
    const { setFirstPasswordSuccess, ChangeFirstPasswordSuccess, unblockCardSuccess } = i18n.changeFirstPin;
    const texts = {
      SET_CARD_FIRST_PIN: setFirstPasswordSuccess,
      CHANGE_CARD_FIRST_PIN: ChangeFirstPasswordSuccess,
      UNBLOCK_CARD: unblockCardSuccess,
    };
    const number = StringUtils.cardAmongWords(card.pan);
    this.showSuccess(texts[this.props.serviceType].replaceAll('%cardNumber%', number));
    this.props.setCardFirstPin(card);
  }

  /**
   * If the card couldn't be used before, the bank's list of cards tells whether the PIN was set: the card is active
   * then.
   */
  protected override trace(): Trace<unknown> {
    const { pan, status } = this.card;
    const { OK } = CardUtils.cardStatus;
    if (status === OK) return super.trace();
    return { ...super.trace(), find: () => findChangedCard(pan, (card) => card.status === OK) };
  }

  protected override onRefused(): void {
    this.props.sheet.dismiss();
  }

  protected override renderFirstStep = (): ReactNode => this.renderCardData();

  protected override renderSecondStep(): ReactNode {
    const { activateBlockedCardModalText, retypeNewFirstPassword } = i18n.changeFirstPin;
    return (
      <>
        {this.card.status === CardUtils.cardStatus.BLOCKED && (
          <CustomText style={styles.info}>{activateBlockedCardModalText}</CustomText>
        )}
        {this.renderNewPin(retypeNewFirstPassword, LENGTH)}
      </>
    );
  }
}

const styles = StyleSheet.create({ info: { marginBottom: 15 } });
