import { AppConstants } from '#/app/AppConstants';
import { User } from '#/models/User';
import {
  hideNotifications,
  type PushMessage,
  readNotifications,
  showLocalNotification,
} from '#/platform/notifications';
import { secureStore } from '#/platform/secureStore';
import { inTurn } from '../inTurn';
import { readToken } from './storedToken';

const KEY = AppConstants.KEY_STORE_ITEMS.SIGNATURE_REQUESTS;
const REQUEST = 'MODERN_AUTHSERVER_REQUESTSIGN';
/** How many requests for a signature are kept. The bank forgets old ones, and the phone's secure store is small. */
const MOST = 10;

/** A request for the customer's signature, with the bank's message. */
export interface SignatureRequest {
  readonly transactionId: string;
  readonly message: PushMessage;
  /** The customer for whom the phone was registered when the request for a signature came. */
  readonly cif?: string;
  /** True if the request for a signature came while the app was closed or in the background. */
  readonly isUnseen?: boolean;
}

const idOf = ({ data: { transactionId } }: PushMessage): string | undefined =>
  typeof transactionId === 'string' ? transactionId : undefined;

async function read(): Promise<readonly SignatureRequest[]> {
  const stored = await secureStore.get(KEY);
  return stored ? (JSON.parse(stored) as readonly SignatureRequest[]) : [];
}

const change = (
  edit: (requests: readonly SignatureRequest[]) => readonly SignatureRequest[],
): Promise<void> =>
  inTurn(KEY, async () => secureStore.set(KEY, JSON.stringify(edit(await read()).slice(-MOST))));

/** Whether a message is a request for a signature. Without an ID and the data to sign, nobody can sign it. */
export const isSignatureRequest = (message: PushMessage): boolean =>
  message.data.eventType === REQUEST && Boolean(message.data.rawData) && Boolean(idOf(message));

/** Whether a notification on the phone is about the request for a signature with this ID. */
const isAbout = ({ data }: PushMessage, id: string): boolean =>
  (data.reminderOf ?? data.transactionId) === id;

/**
 * Whether a request for a signature may be shown now. It may if it is for the customer who is logged in, if nobody is
 * logged in, or if the phone doesn't know for whom it came.
 */
export function isForPresent({ cif }: SignatureRequest): boolean {
  const present = User.getInstance().cif;
  return !present || !cif || present === cif;
}

/** Requests for the customer's signature that nobody has answered yet. */
export const signatureRequests = {
  async keep(message: PushMessage, isUnseen = false): Promise<SignatureRequest> {
    const transactionId = idOf(message) ?? '';
    const owner = (await readToken().catch(() => undefined))?.cif ?? User.getInstance().cif;
    let request: SignatureRequest = { transactionId, message, cif: owner, isUnseen };
    const isThis = (one: SignatureRequest): boolean => one.transactionId === transactionId;
    await change((requests) => {
      // If the bank sends the same request for a signature again, it stays with the customer for whom it came first,
      // because the phone may have changed hands since then.
      request = { ...request, cif: requests.find(isThis)?.cif ?? owner };
      return [...requests.filter((one) => !isThis(one)), request];
      // A request for a signature that can't be stored is still shown.
    }).catch(() => undefined);
    return request;
  },

  /**
   * Requests for a signature that came while the app was closed or in the background, also those that exist only as
   * notifications on the phone.
   */
  async findNew(): Promise<readonly PushMessage[]> {
    const owner = (await readToken())?.cif;
    const kept = await read();
    const known = kept.map(({ transactionId }) => transactionId);
    const shown = (await readNotifications()).filter(isSignatureRequest);
    return [
      // iPhones also keep the requests for signatures of an app that was deleted. Those for other customers are left
      // out.
      ...kept
        .filter(({ isUnseen, cif }) => isUnseen && (!cif || cif === owner))
        .map(({ message }) => message),
      ...shown.filter((message) => !known.includes(idOf(message) ?? '')),
    ];
  },

  /** The stored requests of the customer for whom the phone is registered. */
  async readAll(): Promise<readonly SignatureRequest[]> {
    const owner = (await readToken())?.cif;
    return (await read()).filter((request) => request.cif === owner && isForPresent(request));
  },

  /** Shows a notification for a request that still waits for a signature, unless the phone already shows one for it. */
  async remind({ transactionId, message: { title, body } }: SignatureRequest, words: string): Promise<void> {
    if ((await readNotifications()).some((message) => isAbout(message, transactionId))) return;
    await showLocalNotification({ title: title ?? words, body, data: { reminderOf: transactionId } });
  },

  /** Removes a request for a signature that was answered, in this app or elsewhere. */
  async forget(id: string): Promise<void> {
    await change((requests) => requests.filter(({ transactionId }) => transactionId !== id));
    await hideNotifications((message) => isAbout(message, id));
  },
} as const;
