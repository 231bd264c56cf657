import type { AlertButton } from '#/app/CurrentScreen';
import { ScreensName } from '#/app/ScreensName';
import { i18n } from '#/i18n';
import type { CardPaymentInfo, DepositPaymentInfo } from '#/models/PaymentInfo';
import { User } from '#/models/User';
import { SessionManager } from '#/network/SessionManager';
import { sessionRecovery } from '#/network/SessionRecovery';
import { Colors } from '#/theme/Colors';
import { Icons } from '#/theme/Icons';
import { NavigationLock } from '#/ui/base/navigationLock';
import { openAtOnce } from '#/ui/overlays/unasked';
import { CardUtils } from '#/utils/cards/CardUtils';
import { isOwnCard } from '#/utils/cards/ownCards';
import { DepositUtils } from '#/utils/deposits/DepositUtils';
import { closeModal } from '#/utils/events/sheetEvents';
import { GeneralUtils } from '#/utils/GeneralUtils';
import { StringUtils } from '#/utils/text/StringUtils';
import type { Doubt, Trace, Whereabouts } from './Order';

/** The statement of the deposit that paid. Orders without the payment sheet name it themselves. */
export const statementOf = (depositNumber: string): Whereabouts => ({
  screenName: ScreensName.accountInfo.transactionsScreen,
  title: i18n.accountInfoScreen.transactions,
  passProps: {
    depositNumber,
    currency: DepositUtils.getDepositObjectByDepositNumber(depositNumber)?.currency,
  },
});

/** Who pays. */
export type Payer =
  | Pick<CardPaymentInfo, 'paymentSource' | 'pan'>
  | Pick<DepositPaymentInfo, 'paymentSource' | 'depositNumber'>;

/** The deposit that a payment leaves, as far as the customer may see it. */
export function depositBehind(payment: Payer): string | undefined {
  if (!SessionManager.isLogin()) return undefined;
  if (payment.paymentSource === 'DEPOSIT') return payment.depositNumber;
  return isOwnCard(payment.pan) ? CardUtils.getCardItemByPan(payment.pan)?.depositNumber : undefined;
}

/** Where a payment will be seen; nowhere for visitors, and for cards of other banks. */
export function findStatement(payment?: Payer): Whereabouts | undefined {
  if (!payment || !SessionManager.isLogin()) return undefined;
  const depositNumber = depositBehind(payment);
  if (depositNumber) return statementOf(depositNumber);
  if (payment.paymentSource === 'CARD' && !isOwnCard(payment.pan)) return undefined;
  return { screenName: ScreensName.report.transfer, title: i18n.transferReport.transferReport };
}

interface Trouble {
  /** The bank has refused the order for its own trouble; otherwise it hasn't answered. */
  readonly isInTrouble?: boolean;
  /** The bank has promised to give back what the payment may have taken. */
  readonly isGivenBack?: boolean;
}

/** What to say when nobody knows whether an order was carried out. */
export function describeDoubt(
  trace: Trace<unknown> = {},
  payment?: Payer,
  { isInTrouble = false, isGivenBack = false }: Trouble = {},
): Doubt {
  const texts = i18n.paymentScreen;
  const statement = findStatement(payment);
  // Neither the bank's lists nor a statement show him what such a card has paid.
  const isElsewhere = payment?.paymentSource === 'CARD' && !statement;
  const place = isElsewhere ? undefined : (trace.place ?? statement);
  const advice = place ? StringUtils.replacePlaceholders(texts.mayBeShown, place.title) : texts.mayBeDone;
  const text = [
    isInTrouble ? texts.bankInTrouble : texts.unanswered,
    trace.text ?? (isElsewhere ? texts.askCardBank : advice),
    ...(isGivenBack ? [texts.mayComeBack] : []),
  ].join(' ');
  return { text, place, again: trace.again };
}

/**
 * What to say when an order was sent a second time with the same reference code, and nobody knows which try was paid. The
 * code is forgotten now, so the next try would pay again.
 */
export function describeSecondTry(payment?: Payer): Doubt {
  const { askCardBank, mayBePaidBefore } = i18n.paymentScreen;
  const place = findStatement(payment);
  return { text: place ? StringUtils.replacePlaceholders(mayBePaidBefore, place.title) : askCardBank, place };
}

/** The session may have ended with the answer: then the customer logs in before there is anything to see. */
async function openPlace(place: Whereabouts): Promise<void> {
  const { cif } = User.getInstance();
  await sessionRecovery.whenOver();
  await NavigationLock.whenFree();
  if (User.getInstance().cif !== cif) return;
  closeModal();
  GeneralUtils.getCurrentScreen()?.navigateTo(place);
}

/** Leaves what is on screen as it is: whoever goes to see leaves the open sheets behind. */
export function tellOfDoubt({ text, place, again }: Doubt = describeDoubt()): void {
  const close: AlertButton = { text: i18n.general.close };
  const look = place && { text: place.title, onPress: () => void openPlace(place) };
  const goOn = look ?? again;
  const buttons: AlertButton[] = goOn ? [{ ...goOn, style: 'primary' }, close] : [close];
  // Screen readers say an alert without a title whole.
  const alert = { icon: Icons.warning, iconSize: 40, iconColor: Colors.orange, message: text, buttons };
  // Such a warning comes unasked, and must be read.
  openAtOnce(() => GeneralUtils.getCurrentScreen()?.showAlert(alert));
}
