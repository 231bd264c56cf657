/** The authorities whose certificates the bank accepts. */
export const CertificateType = { NAMAD: 'NAMAD', ETEMAD: 'ETEMAD' } as const;
export type CertificateType = keyof typeof CertificateType;

export const isCertificateType = (name: string): name is CertificateType => name in CertificateType;
