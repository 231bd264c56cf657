import type { ReactNode } from 'react';
import { i18n } from '#/i18n';
import { BaseScreen } from '#/kit/ui';
import { RequestNews } from './RequestNews';

/** Tells the customer that he has already ordered a first card. */
export class DebitCardRequestErrorScreen extends BaseScreen {
  override render(): ReactNode {
    const { debitCardInProgressMessage, debitCardCloseButtonTitle } = i18n.accountInfoScreen;
    return (
      <RequestNews
        text={debitCardInProgressMessage}
        buttonTitle={debitCardCloseButtonTitle}
        onPress={() => this.navigationPop()}
      />
    );
  }
}
