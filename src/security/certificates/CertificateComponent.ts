import type { ReactNode } from 'react';
import { System } from '#/app/System';
import { i18n } from '#/i18n';
import { type CertificateResult, onCertificateResult } from '#/platform/certificates';
import { BaseComponent } from '#/ui/base/BaseComponent';
import { describeEnrollmentResult, describeSigningError } from './SigningError';
import { DigitalSigningUtils } from './DigitalSigningUtils';
import { SignServiceNames } from './SignServiceNames';

export interface CertificateComponentProps {
  /** True while somebody signs up, who isn't a customer yet. */
  readonly isDefineCustomer?: boolean;
  readonly onCertificateChecked: () => void;
}

const SERVICE = SignServiceNames.getCustomerStateInquiryDetail;

/** Makes sure that the phone has the certificate by which the bank identifies a new customer. Renders nothing. */
export class CertificateComponent extends BaseComponent<CertificateComponentProps> {
  private stopListening?: () => void;

  override componentWillUnmount(): void {
    this.stopListening?.();
  }

  checkEnrollment = (): void => void this.check();

  private async check(): Promise<void> {
    const isEnrolled = await this.veil(
      () =>
        new Promise<boolean>((resolve, reject) => {
          DigitalSigningUtils.checkDigitalSigningCertificate({
            serviceName: SERVICE,
            handleEnrollModal: false,
            onExist: () => resolve(true),
            onNotExist: () => resolve(false),
            onError: () => resolve(false),
          }).catch(reject);
        }),
    );
    if (isEnrolled) this.props.onCertificateChecked();
    // `isEnrolled` is undefined if the check for a certificate was already running, as after a second press.
    else if (isEnrolled === false) await this.enroll();
  }

  private async enroll(): Promise<void> {
    const certificate = DigitalSigningUtils.getCertificateTypeFromServiceNameSync(SERVICE);
    // The bank hasn't told which certificate it accepts. The customer has already seen an error message about that.
    if (!certificate) return;
    this.stopListening?.();
    this.stopListening = onCertificateResult(this.finish);
    try {
      await DigitalSigningUtils.enroll(certificate, null, this.props.isDefineCustomer);
    } catch (error) {
      // Getting this certificate has failed to start, so the next result belongs to another try.
      this.stopListening();
      this.showAlert({
        title: i18n.general.error,
        message: describeSigningError(error) ?? i18n.digitalSigning.errors.general,
        buttons: [
          {
            text: i18n.general.close,
            style: 'danger',
            onPress: () => System.getInstance().screenScope?.navigationPop(),
          },
        ],
      });
    }
  }

  private readonly finish = ({ resultCode, is_enrolled, error_code }: CertificateResult): void => {
    this.stopListening?.();
    if (Number(resultCode) === -1) {
      if (is_enrolled) this.props.onCertificateChecked();
    } else if (error_code !== undefined) {
      this.showError(describeEnrollmentResult(error_code));
    }
  };

  override render(): ReactNode {
    return null;
  }
}
