import type { ReactNode } from 'react';
import { ScreensName } from '#/app/ScreensName';
import { i18n } from '#/i18n';
import { BaseScreen, TermsPage } from '#/kit/ui';
import type { DepositRecord } from '#/models/DepositRecord';

/** The bank's terms for closing a deposit. */
export class CloseDepositAgreement extends BaseScreen<{ readonly depositItem: DepositRecord }> {
  private readonly agree = (): void =>
    this.navigateTo({
      screenName: ScreensName.accountInfo.closeDepositPreview,
      passProps: { depositItem: this.props.depositItem },
    });

  override render(): ReactNode {
    const { agreementScreenTitle, agreementMainTitle, agreement } = i18n.accountInfoScreen.closeDeposit;
    return (
      <TermsPage
        title={agreementScreenTitle}
        onAgree={this.agree}
        onCancel={() => this.navigationPop()}
        heading={agreementMainTitle}
        terms={Object.values(agreement)}
      />
    );
  }
}
