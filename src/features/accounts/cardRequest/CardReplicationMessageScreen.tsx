import type { ReactNode } from 'react';
import { i18n } from '#/i18n';
import { BaseScreen } from '#/kit/ui';
import { RequestNews } from './RequestNews';

interface Props {
  /** True if the card was already requested before. */
  readonly isInProgress: boolean;
  /** For a new request: true for a deposit's first card, false for a replacement. */
  readonly isFirstIssue?: boolean;
}

/** Tells the customer that the card has been ordered, now or before. */
export class CardReplicationMessageScreen extends BaseScreen<Props> {
  override render(): ReactNode {
    const { isInProgress, isFirstIssue } = this.props;
    const texts = i18n.accountInfoScreen;
    const registered = isFirstIssue
      ? { title: texts.debitCardRequestRegisteredMessage, text: texts.debitCardSuccessMessage }
      : { title: texts.cardReplicateRequestRegisteredMessage, text: texts.cardReplicationSuccessMessage };
    return (
      <RequestNews
        {...(isInProgress ? { text: texts.cardReplicateIsInProgress } : registered)}
        buttonTitle={i18n.general.close}
        onPress={() => this.navigationPop(true)}
      />
    );
  }
}
