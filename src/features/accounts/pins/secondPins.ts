import { CardUtils } from '#/kit/utils';
import type { CardRecord } from '#/models/CardRecord';
import { findChangedCard } from '../findChangedCard';
import { EPAYMENT_STATUS } from '../cardActionRules';

/** Which kinds of second PIN are switched on for a card. */
export interface SecondPins {
  readonly isDynamicOn: boolean;
  /** True if the static PIN is on, but only for small amounts. */
  readonly isLimitedOn: boolean;
  readonly isStaticOn: boolean;
}

export const secondPinsOf = ({ secondPinType: type }: CardRecord): SecondPins => ({
  isDynamicOn: type?.otpActivated ?? false,
  isLimitedOn: type?.limitedStaticPinActivated ?? false,
  isStaticOn: type?.staticPinActivated ?? false,
});

/** Saves a change that the bank has accepted, so that all screens with this card show it. */
export function rememberSecondPins(pan: string, pins: SecondPins, isStaticPinDefined = false): void {
  const remember = <Field extends keyof CardRecord>(field: Field, value: CardRecord[Field]) =>
    CardUtils.updateCardPropertyInCache(pan, field, value, 'user');
  remember('secondPinType', {
    otpActivated: pins.isDynamicOn,
    limitedStaticPinActivated: pins.isLimitedOn,
    staticPinActivated: pins.isStaticOn,
  });
  if (isStaticPinDefined) remember('staticSecondPinActivated', true);
  const { Ok, InActive } = EPAYMENT_STATUS;
  remember('secondPinEpaymentStatus', Object.values(pins).includes(true) ? Ok : InActive);
}

/** Asks for the bank's list of cards, and checks whether these kinds of PIN are switched on. */
export const askForSecondPins = (pan: string, wanted: SecondPins) =>
  findChangedCard(pan, (card) => {
    const pins = secondPinsOf(card);
    return (
      pins.isDynamicOn === wanted.isDynamicOn &&
      pins.isLimitedOn === wanted.isLimitedOn &&
      pins.isStaticOn === wanted.isStaticOn
    );
  });
