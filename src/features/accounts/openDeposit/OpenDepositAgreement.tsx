import type { ReactNode } from 'react';
import { ScreensName } from '#/app/ScreensName';
import { i18n } from '#/i18n';
import { BaseScreen, CustomText, TermsPage } from '#/kit/ui';
import type { DepositProduct } from '#/network/apis/AccountApi';

/** The bank's terms for opening a deposit. */
export class OpenDepositAgreement extends BaseScreen<{ readonly depositItem: DepositProduct }> {
  private readonly agree = (): void =>
    this.navigateTo({
      screenName: ScreensName.accountInfo.openDepositPreview,
      passProps: { depositItem: this.props.depositItem },
    });

  override render(): ReactNode {
    const { agreement, agreementMainTitle } = i18n.accountInfoScreen.openDeposit;
    return (
      <TermsPage
        title={i18n.accountInfoScreen.closeDeposit.agreementScreenTitle}
        onAgree={this.agree}
        onCancel={() => this.navigationPop()}
        terms={Object.values(agreement)}
        foot={<CustomText style={{ marginTop: 15 }}>{agreementMainTitle}</CustomText>}
      />
    );
  }
}
