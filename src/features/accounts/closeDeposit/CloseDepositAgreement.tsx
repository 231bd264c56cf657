import type { ReactNode } from 'react';
import { ScreensName } from '#/app/ScreensName';
import { i18n } from '#/i18n';
import { BaseScreen, CustomText } from '#/kit/ui';
import type { DepositRecord } from '#/models/DepositRecord';
import { TermsPage } from '../TermsPage';

/** On what terms the bank closes a deposit. */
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
        head={
          <CustomText fontWeight="bold" style={{ marginBottom: 15, fontSize: 14, lineHeight: 24 }}>
            {agreementMainTitle}
          </CustomText>
        }
        terms={Object.values(agreement)}
      />
    );
  }
}
