import { i18n } from '#/i18n';
import { SessionManager } from '#/network/SessionManager';
import { sessionRecovery } from '#/network/SessionRecovery';
import { onCertificateResult } from '#/platform/certificates';
import type { PushMessage } from '#/platform/notifications';
import { showInfo } from '#/ui/overlays/notices';
import { openAtOnce, openInTurn } from '#/ui/overlays/unasked';
import { openSheet } from '#/ui/sheets/openSheet';
import { PushNotificationManager } from '#/utils/push/PushNotificationManager';
import { isForPresent, type SignatureRequest, signatureRequests } from '#/utils/push/signatureRequests';
import { ConfirmDigitalSignature } from './ConfirmDigitalSignature';

/** Before this the customer is told of it outside the app, in milliseconds. */
const SOON = 2000;

/** Before the customer's eyes, or answered: these don't come up again. */
const settled = new Set<string>();
/** On their way to him. */
const coming = new Set<string>();

let stopListening: (() => void) | undefined;

/** Whoever has had to get a certificate first finds his requests again when he has it. */
function bringBackWithCertificate(): void {
  stopListening ??= onCertificateResult(({ resultCode, is_enrolled }) => {
    if (Number(resultCode) !== -1 || !is_enrolled) return;
    stopListening?.();
    stopListening = undefined;
    void PushNotificationManager.bringRequests();
  });
}

const remind = (request: SignatureRequest): Promise<void> =>
  // Without it the request still waits for the next login.
  signatureRequests.remind(request, i18n.digitalSignatureConfirm.waits).catch(() => undefined);

function show(request: SignatureRequest): void {
  const { transactionId: id, message } = request;
  let isAnswered = false;
  const onAnswered = (): void => {
    isAnswered = true;
    void signatureRequests.forget(id);
  };
  settled.add(id);
  const sheet = openSheet(ConfirmDigitalSignature, { request: message.data, onAnswered });
  void sheet.gone.then(() => {
    if (isAnswered) return;
    settled.delete(id);
    // A new login has closed it, not the customer.
    if (sessionRecovery.isAskingForLogin()) {
      void bring(request, false);
      return;
    }
    bringBackWithCertificate();
    void remind(request);
  });
}

async function bring(request: SignatureRequest, isTapped: boolean): Promise<void> {
  const { transactionId: id } = request;
  // A guest who doesn't complete his login leaves the phone to its owner.
  const isWanted = () => !settled.has(id) && (isForPresent(request) || SessionManager.isTemporary());
  if (!isWanted()) return;
  if (isTapped && isForPresent(request)) {
    openAtOnce(() => show(request));
    return;
  }
  if (coming.has(id)) return;
  coming.add(id);
  const reminder = setTimeout(() => void remind(request), SOON);
  await openInTurn(() => show(request), isWanted);
  clearTimeout(reminder);
  coming.delete(id);
}

/** The bank asks for the customer's signature. */
export async function requestSignature(message: PushMessage, isTapped: boolean): Promise<void> {
  // Kept again, an answered one would come back with the next start.
  if (!settled.has(String(message.data.transactionId))) {
    await bring(await signatureRequests.keep(message), isTapped);
  }
}

/** The customer has tapped what tells of a request that waits. */
export async function openRequest(id: unknown): Promise<void> {
  const request = (await signatureRequests.readAll()).find(({ transactionId }) => transactionId === id);
  if (request) await bring(request, true);
  else showInfo(i18n.digitalSignatureConfirm.isOver);
}
