import type { CurrentScreen } from '#/app/CurrentScreen';
import { ScreensName } from '#/app/ScreensName';
import { i18n } from '#/i18n';
import type { ChequeRecord } from '#/network/apis/DigitalChequeApi';
import { awaitsAnswer } from './awaitsAnswer';
import { answerIssue } from './chequeOrders';
import type { ChequePageProps } from './ChequePage';

type Opener = Pick<CurrentScreen, 'navigateTo'>;

/** Opens a cheque, with what can be done about it. */
export const showCheque = (screen: Opener, title: string, passProps: ChequePageProps): void =>
  screen.navigateTo({ screenName: ScreensName.payCheque.information, title, passProps });

/**
 * Opens a cheque that was written for the customer or passed on to him. If he hasn't accepted or refused it yet, he can
 * do so there.
 */
export function showReceived(
  screen: Opener,
  cheque: ChequeRecord,
  title = i18n.payCheque.screens.approveOrDeny.title,
): void {
  const texts = i18n.payCheque.screens.approveOrDeny;
  const isAsked = awaitsAnswer(cheque);
  showCheque(screen, title, {
    cheque,
    additions: isAsked ? { description: 'optional', agent: true } : undefined,
    actions: isAsked
      ? [
          {
            title: texts.approveCheque,
            question: {
              title: texts.approveConfirmationTitle,
              text: texts.approveConfirmationDescription,
              confirm: texts.approve,
            },
            write: (...answer) => answerIssue(cheque, true, ...answer),
          },
          {
            title: texts.denyCheque,
            isRefusal: true,
            question: {
              title: texts.denyConfirmationTitle,
              text: texts.denyConfirmationDescription,
              confirm: texts.deny,
              isRefusal: true,
            },
            write: (...answer) => answerIssue(cheque, false, ...answer),
          },
        ]
      : [],
  });
}
