import type { ReactNode } from 'react';
import { ScreensName } from '#/app/ScreensName';
import { System } from '#/app/System';
import { i18n } from '#/i18n';
import { BaseScreen, pointsOf, TermsPage } from '#/kit/ui';
import { StringUtils } from '#/kit/utils';
import { getCurrencyName, separateNumberWithCommas } from '#/utils/text/amounts';

/** The bank's terms for the first card of a deposit. */
export class ReadAgreementScreen extends BaseScreen {
  private readonly agree = (): void =>
    this.navigateTo({
      screenName: ScreensName.accountInfo.depositsToChoose,
      title: i18n.accountInfoScreen.debitCardRequestChooseDepositTitle,
    });

  override render(): ReactNode {
    const { issueDebitCardCommission, currencyCode } = System.getInstance().mivoServerConfigs;
    const { debitCardAgreementText, debitCardConfirmAgreementTitle } = i18n.accountInfoScreen;
    const terms = pointsOf(debitCardAgreementText)
      // Some banks don't say what a card costs.
      .filter((term) => issueDebitCardCommission !== undefined || !term.includes('{0}'));
    return (
      <TermsPage
        agreeTitle={debitCardConfirmAgreementTitle}
        onAgree={this.agree}
        cancelTitle={i18n.general.back}
        onCancel={() => this.navigationPop()}
        terms={terms.map((term) =>
          StringUtils.replacePlaceholders(
            term,
            separateNumberWithCommas(issueDebitCardCommission),
            getCurrencyName(currencyCode),
          ),
        )}
      />
    );
  }
}
