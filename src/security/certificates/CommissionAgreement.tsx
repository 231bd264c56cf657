import type { ReactNode } from 'react';
import { ScreensName } from '#/app/ScreensName';
import { i18n } from '#/i18n';
import { BaseScreen } from '#/ui/base/BaseScreen';
import { TermsPage } from '#/ui/screen/TermsPage';
import type { CommissionRoadProps } from './roadTypes';

/** The terms that the customer accepts before he pays for a certificate. */
export class CommissionAgreement extends BaseScreen<CommissionRoadProps> {
  private readonly agree = (): void => {
    const { certificate, commissions, totalCommission } = this.props;
    this.navigateTo({
      screenName: ScreensName.digitalSigning.lumoraEnrollmentPhoneNumber,
      passProps: { certificate, commissions, totalCommission },
    });
  };

  /** Also closes the screen beneath (`DigitalSigningEnrollment`), which has nothing to show. */
  override onBackPress(): void {
    this.navigationPopTo(ScreensName.digitalSigning.enrollment, { isBeneath: true });
  }

  override render(): ReactNode {
    const { lumoraCommissionTitle, agreement } = i18n.digitalSigning.lumoraCommission;
    return (
      <TermsPage
        title={lumoraCommissionTitle}
        onAgree={this.agree}
        onCancel={() => this.onBackPress()}
        terms={Object.values(agreement[this.props.certificate])}
      />
    );
  }
}
