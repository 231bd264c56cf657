export type CertificateAuthority = 'NAMAD' | 'ETEMAD';

/** Whether a signing certificate costs a commission, and whether it is paid, for each authority that issues them. */
export class DigitalSigningConfigs {
  /** The bank's tokens which confirm that the commission was paid, by customer number (cif). */
  commissionToken: Record<CertificateAuthority, Record<string, string | undefined>> = {
    NAMAD: {},
    ETEMAD: {},
  };
  commissionShouldPaid: Record<CertificateAuthority, boolean> = { NAMAD: false, ETEMAD: false };
}
