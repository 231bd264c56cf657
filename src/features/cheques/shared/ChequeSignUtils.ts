import { DigitalSigningUtils } from '#/kit/utils';
import type { TopicMessage } from '#/ui/base/BaseComponent';

/**
 * For pages on which the customer signs a cheque. The page must subscribe `onDigitalSigningEnrollmentFinished` to the
 * topic `DIGITAL_SIGNING_ENROLLMENT_FINISHED`.
 */
export class ChequeSignUtils {
  /** What to do once the customer has enrolled his first certificate. */
  private step?: () => void;

  /** Runs the step at once if the customer has a certificate, otherwise as soon as he has enrolled one. */
  userEnrolledLumora(serviceName: string, step: () => void): Promise<void> {
    this.step = undefined;
    return DigitalSigningUtils.checkDigitalSigningCertificate({
      serviceName,
      onExist: step,
      onNotExist: () => void (this.step = step),
      // If the customer doesn't get a certificate now, forget the cheque. He may enrol later for another reason, and
      // that must not write it.
      onDeclined: () => void (this.step = undefined),
    });
  }

  readonly onDigitalSigningEnrollmentFinished = ({
    data,
  }: TopicMessage<{ readonly isEnrolled?: boolean }>): void => {
    const { step } = this;
    // A later enrolment must not write the cheque again.
    this.step = undefined;
    if (data?.isEnrolled) step?.();
  };
}
