import { DigitalSigningUtils } from '#/kit/utils';
import { CertificateType } from '#/security/certificates/CertificateType';
import { LumoraBridge } from '#/security/certificates/LumoraBridge';

/** Removes this phone's certificates if the customer now signs with another phone. */
export async function endSigning(signingKey: unknown): Promise<void> {
  if (!signingKey || signingKey === (await LumoraBridge.getPublicKey())) return;
  await DigitalSigningUtils.logOut([CertificateType.ETEMAD, CertificateType.NAMAD]);
}
