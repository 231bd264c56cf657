import { DigitalSigningUtils } from '#/kit/utils';
import type { PushMessage } from '#/platform/notifications';
import { CertificateType } from '#/security/CertificateType';
import { LumoraBridge } from '#/security/certificates/LumoraBridge';
import { openInTurn } from '#/ui/overlays/unasked';
import { openSheet } from '#/ui/sheets/openSheet';
import { ConfirmDigitalSignature } from './ConfirmDigitalSignature';
import { PushMessageSheet } from './PushMessageSheet';

/** The customer signs with another phone from now on. */
async function endSigning(signingKey: unknown): Promise<void> {
  if (!signingKey || signingKey === (await LumoraBridge.getPublicKey())) return;
  await DigitalSigningUtils.logOut([CertificateType.ETEMAD, CertificateType.NAMAD]);
}

/** Shows a message that came to this phone, or does what it asks for. */
export function openMessage(message: PushMessage): void {
  const { data } = message;
  switch (data.eventType) {
    case 'MODERN_AUTHSERVER_REQUESTSIGN':
      // Nobody signs what the bank doesn't name.
      if (data.transactionId && data.rawData) {
        void openInTurn(() => openSheet(ConfirmDigitalSignature, { request: data }));
      }
      break;
    case 'MODERN_AUTHSERVER_DEACTIVATESIGN':
      void endSigning(data.publicKey);
      break;
    default:
      openSheet(PushMessageSheet, { message, time: Date.now() });
  }
}
