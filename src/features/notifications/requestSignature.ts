import { i18n } from '#/i18n';
import { SessionManager } from '#/network/SessionManager';
import { sessionRecovery } from '#/network/SessionRecovery';
import { onCertificateResult } from '#/platform/certificates';
import type { PushMessage } from '#/platform/notifications';
import { hideNotice, showInfo, whenRead } from '#/ui/overlays/notices';
import { openAtOnce, openInTurn } from '#/ui/overlays/unasked';
import { openSheet } from '#/ui/sheets/openSheet';
import type { SheetHandle } from '#/ui/sheets/SheetHandle';
import { PushNotificationManager } from '#/utils/push/PushNotificationManager';
import { isForPresent, type SignatureRequest, signatureRequests } from '#/utils/push/signatureRequests';
import { ConfirmDigitalSignature } from './ConfirmDigitalSignature';

/** Before this the customer is told of it outside the app, in milliseconds. */
const SOON = 2000;
/** Between two requests, in milliseconds: whoever sends one after the other must not keep the customer from leaving. */
const SHORTEST_PAUSE = 2000;
const LONGEST_PAUSE = 30_000;

/** Before the customer's eyes, or answered: these don't come up again. */
const settled = new Set<string>();
/** On their way to him. */
const coming = new Set<string>();

/** The request before has gone. */
let free: Promise<unknown> = Promise.resolve();
let pause = 0;
let pausesUntil = -Infinity;

/** Longer each time, until he signs one or has long heard of none. */
function rest(): void {
  const isNew = performance.now() > pausesUntil + LONGEST_PAUSE;
  pause = isNew ? SHORTEST_PAUSE : Math.min(pause * 2, LONGEST_PAUSE);
  pausesUntil = performance.now() + pause;
}

/** One request at a time, with a pause after each that the customer hasn't signed. */
function takeTurn(open: () => Promise<SheetHandle | undefined>): Promise<unknown> {
  const turn = free.then(async () => {
    const left = Math.max(0, pausesUntil - performance.now());
    await new Promise((resolve) => setTimeout(resolve, left));
    await whenRead();
    return open();
  });
  free = turn.then((sheet) => sheet?.gone).catch(() => undefined);
  return turn;
}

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

function show(request: SignatureRequest): SheetHandle {
  const { transactionId: id, message } = request;
  let isAnswered = false;
  const onAnswered = (isSigned: boolean): void => {
    isAnswered = true;
    if (isSigned) pausesUntil = -Infinity;
    else rest();
    void signatureRequests.forget(id);
  };
  settled.add(id);
  coming.delete(id);
  // "Completed" over the next question would seem to speak of that one. Whoever has tapped this one has read it.
  hideNotice();
  const sheet = openSheet(ConfirmDigitalSignature, {
    request: message.data,
    onAnswered,
    answerAgain: () => void bring(request, true),
  });
  void sheet.gone.then(() => {
    if (isAnswered) return;
    settled.delete(id);
    // A new login has closed it, not the customer.
    if (sessionRecovery.isAskingForLogin()) {
      void bring(request, false);
      return;
    }
    rest();
    bringBackWithCertificate();
    void remind(request);
  });
  return sheet;
}

async function bring(request: SignatureRequest, isTapped: boolean): Promise<void> {
  const { transactionId: id } = request;
  // A guest who doesn't complete his login leaves the phone to its owner.
  const isWanted = () => !settled.has(id) && (isForPresent(request) || SessionManager.isTemporary());
  if (!isWanted()) return;
  const isMeant = isTapped && isForPresent(request);
  // Over the login nothing could be answered: the bank hears of it only afterwards.
  if (isMeant && !sessionRecovery.isAskingForLogin()) {
    openAtOnce(() => show(request));
    return;
  }
  if (coming.has(id) && !isMeant) return;
  coming.add(id);
  const reminder = setTimeout(() => void remind(request), SOON);
  const open = () =>
    openInTurn(
      () => show(request),
      () => coming.has(id) && isWanted(),
    );
  await (isMeant ? open() : takeTurn(open));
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
