export type CertificateAuthority = 'NAMAD' | 'ETEMAD';

/** The commission for a signing certificate, for each authority. */
export class DigitalSigningConfigs {
  /** Proof that the commission has been paid. */
  commissionToken: Record<CertificateAuthority, string | null> = { NAMAD: null, ETEMAD: null };
  commissionShouldPaid: Record<CertificateAuthority, boolean> = { NAMAD: false, ETEMAD: false };
}
