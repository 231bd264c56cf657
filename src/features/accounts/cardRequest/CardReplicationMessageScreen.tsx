import type { ReactNode } from 'react';
import { i18n } from '#/i18n';
import { BaseScreen } from '#/kit/ui';
import { RequestNews } from './RequestNews';

interface Props {
  /** An earlier request is still under way. */
  readonly isInProgress: boolean;
  /** Of a new request. */
  readonly isFirstIssue?: boolean;
}

/** Tells that a card was ordered, now or before. */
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
