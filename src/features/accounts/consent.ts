import { DigitalSigningUtils } from '#/kit/utils';
import type { Proofs } from '#/models/PaymentInfo';

interface ConsentedOperation {
  /** What the preview demands. */
  readonly constraints?: readonly string[];
  readonly execute: (proofs?: Proofs) => unknown;
  readonly askForTicket: () => void;
  /** What is signed, and under which of `SignServiceNames`. */
  readonly serviceName: string;
  readonly serviceInfo: object;
  /** The signing service has told the customer why nothing was signed. */
  readonly onNotSigned: () => void;
  /** The preview demands what this app can't give. */
  readonly onUnknown: () => void;
}

/** Goes on after a preview: at once, with a ticket sent by SMS, or with a digital signature. */
export function obtainConsent(operation: ConsentedOperation): void {
  const { constraints = [], execute, serviceName, serviceInfo, onNotSigned } = operation;
  if (!constraints.length) void execute();
  else if (constraints.includes('ticket')) operation.askForTicket();
  else if (constraints.includes('digitalSignature')) {
    void DigitalSigningUtils.checkDigitalSigningCertificate({
      serviceName,
      onExist: () =>
        void DigitalSigningUtils.sign({ serviceName, serviceInfo }).then(
          (digitalSignature) => execute({ digitalSignature }),
          onNotSigned,
        ),
      onNotExist: onNotSigned,
      onError: onNotSigned,
    });
  } else operation.onUnknown();
}
