import { DigitalSigningUtils } from '#/kit/utils';
import { CertificateType } from '#/security/CertificateType';
import { LumoraBridge } from '#/security/certificates/LumoraBridge';

/** The customer signs with another phone from now on. */
export async function endSigning(signingKey: unknown): Promise<void> {
  if (!signingKey || signingKey === (await LumoraBridge.getPublicKey())) return;
  await DigitalSigningUtils.logOut([CertificateType.ETEMAD, CertificateType.NAMAD]);
}
