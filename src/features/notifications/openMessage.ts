import type { PushMessage } from '#/platform/notifications';
import { openInTurn } from '#/ui/overlays/unasked';
import { openSheet } from '#/ui/sheets/openSheet';
import { isSignatureRequest } from '#/utils/push/signatureRequests';
import { endSigning } from './endSigning';
import { PushMessageSheet } from './PushMessageSheet';
import { openRequest, requestSignature } from './requestSignature';

/** Shows a message that the customer has tapped, or does what it asks for. */
export function openMessage(message: PushMessage, isTapped: boolean): void {
  const { eventType, reminderOf, publicKey } = message.data;
  if (eventType === 'MODERN_AUTHSERVER_REQUESTSIGN') {
    if (isSignatureRequest(message)) void requestSignature(message, isTapped);
  } else if (eventType === 'MODERN_AUTHSERVER_DEACTIVATESIGN') {
    void endSigning(publicKey);
  } else if (reminderOf !== undefined) {
    void openRequest(reminderOf);
  } else {
    const open = () => openSheet(PushMessageSheet, { message, time: Date.now() });
    if (isTapped) open();
    else void openInTurn(open);
  }
}
