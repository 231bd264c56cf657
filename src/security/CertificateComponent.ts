import type { ReactNode } from 'react';
import { System } from '#/app/System';
import { i18n } from '#/i18n';
import { type CertificateResult, onCertificateResult } from '#/platform/certificates';
import { BaseComponent } from '#/ui/base/BaseComponent';
import { describeEnrollmentResult, describeSigningError } from './certificates/SigningError';
import { DigitalSigningUtils } from './DigitalSigningUtils';
import { SignServiceNames } from './SignServiceNames';

export interface CertificateComponentProps {
  /** The enrolment is part of becoming a customer. */
  readonly isDefineCustomer?: boolean;
  readonly onCertificateChecked: () => void;
}

const SERVICE = SignServiceNames.getCustomerStateInquiryDetail;

/** Sees to it, unseen, that the phone has the certificate by which the bank knows a newcomer. */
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
    // Not after a second press, which learns nothing.
    else if (isEnrolled === false) await this.enroll();
  }

  private async enroll(): Promise<void> {
    const certificate = DigitalSigningUtils.getCertificateTypeFromServiceNameSync(SERVICE);
    // The bank hasn't said which one it takes; the customer has been told that something is wrong.
    if (!certificate) return;
    this.stopListening?.();
    this.stopListening = onCertificateResult(this.finish);
    try {
      await DigitalSigningUtils.enroll(certificate, null, this.props.isDefineCustomer);
    } catch (error) {
      // The next result is that of another try.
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
