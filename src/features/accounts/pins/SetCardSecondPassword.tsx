import type { ReactNode } from 'react';
import { i18n } from '#/i18n';
import { CardUtils, Services } from '#/kit/utils';
import type { Proofs } from '#/models/PaymentInfo';
import { isRefusal } from '#/network/ServiceCallError';
import { SignServiceNames } from '#/security/certificates/SignServiceNames';
import { CardPinSheet, type CardPinSheetProps } from './CardPinSheet';

interface SetCardSecondPasswordProps extends CardPinSheetProps {
  readonly enableStaticPin: () => void;
}

export const SHORTEST_SECOND_PIN = 5;
export const LONGEST_SECOND_PIN = 12;

/**
 * Whether the bank has refused what the customer entered in the sheet's first step, such as the CVV2 or the present
 * PIN.
 */
export const isAboutCardData = (error: unknown): boolean =>
  isRefusal(error, 'authentication_error', 'validation_error');

/** Sets a static second PIN for a card that has none. */
export class SetCardSecondPassword extends CardPinSheet<SetCardSecondPasswordProps> {
  protected override getTitle = (): string => i18n.changeSecondPassword.setCardSecondPin;

  protected override getServiceType = (): string => 'SET_CARD_SECOND_PIN';

  protected override getSignServiceName = (): string => SignServiceNames.setCardSecondPin;

  protected override checkFirstStep = (): string | undefined => this.checkCardData();

  protected override checkSecondStep(): string | undefined {
    const { secondPinAndRepeatMismatch, minLengthSecondPin } = i18n.changeSecondPassword;
    return this.checkNewPin(SHORTEST_SECOND_PIN, secondPinAndRepeatMismatch, minLengthSecondPin);
  }

  protected override getRequest() {
    const { card } = this;
    const { cvv2, newPin } = this.entry;
    return { cvv2, pan: card.pan, expDate: CardUtils.expiryCode(card), pin2: newPin };
  }

  protected override preview = () => Services.setCardSecondPinPreview();

  protected override write(constraints?: Proofs) {
    const request = { ...this.getRequest(), ...(constraints && { constraints }) };
    return Services.setCardSecondPin(request);
  }

  protected override onDone(): void {
    this.showSuccess(i18n.changeSecondPassword.setSecondPasswordSuccess);
    this.props.enableStaticPin();
  }

  protected override onRefused(error: unknown): void {
    if (isAboutCardData(error)) {
      this.goToStep(1, { cvv2: '', newPin: '', newPinRepeat: '' });
    }
  }

  protected override renderFirstStep = (): ReactNode => this.renderCardData();

  protected override renderSecondStep(): ReactNode {
    return this.renderNewPin(i18n.changeSecondPassword.retypeNewPassword, LONGEST_SECOND_PIN);
  }
}
