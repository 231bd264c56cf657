import { DigitalSigningUtils } from '#/kit/utils';
import type { TopicMessage } from '#/ui/base/BaseComponent';

/**
 * For pages on which the customer signs. They hand `onDigitalSigningEnrollmentFinished` the topic
 * `DIGITAL_SIGNING_ENROLLMENT_FINISHED`.
 */
export class ChequeSignUtils {
  /** Waits for the customer's first certificate. */
  private step?: () => void;

  /** Takes the step at once, or by itself as soon as the customer has enrolled a certificate. */
  userEnrolledLumora(serviceName: string, step: () => void): Promise<void> {
    this.step = undefined;
    return DigitalSigningUtils.checkDigitalSigningCertificate({
      serviceName,
      onExist: step,
      onNotExist: () => void (this.step = step),
      // He may enrol for something else later, which must not write the cheque.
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
