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
/** The bank forgets old ones, and phones keep little in their secure store. */
const MOST = 10;

/** What waits for the customer's signature, as the bank's message says it. */
export interface SignatureRequest {
  readonly transactionId: string;
  readonly message: PushMessage;
  /** The customer for whom the phone was registered when it came. */
  readonly cif?: string;
  /** It came while the app was closed or behind others. */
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

/** Nobody signs what the bank doesn't name. */
export const isSignatureRequest = (message: PushMessage): boolean =>
  message.data.eventType === REQUEST && Boolean(message.data.rawData) && Boolean(idOf(message));

/** By which the phone tells of a request outside the app. */
const isAbout = ({ data }: PushMessage, id: string): boolean =>
  (data.reminderOf ?? data.transactionId) === id;

/** The phone may know nobody yet, or be in somebody else's hands by now. */
export function isForPresent({ cif }: SignatureRequest): boolean {
  const present = User.getInstance().cif;
  return !present || !cif || present === cif;
}

/** Requests that nobody has answered yet. */
export const signatureRequests = {
  async keep(message: PushMessage, isUnseen = false): Promise<SignatureRequest> {
    const transactionId = idOf(message) ?? '';
    const owner = (await readToken().catch(() => undefined))?.cif ?? User.getInstance().cif;
    let request: SignatureRequest = { transactionId, message, cif: owner, isUnseen };
    const isThis = (one: SignatureRequest): boolean => one.transactionId === transactionId;
    await change((requests) => {
      // The phone may have changed hands since it came.
      request = { ...request, cif: requests.find(isThis)?.cif ?? owner };
      return [...requests.filter((one) => !isThis(one)), request];
      // What can't be kept is shown all the same.
    }).catch(() => undefined);
    return request;
  },

  /** What has come while the app was closed or behind others, also when only the phone has heard of it. */
  async findNew(): Promise<readonly PushMessage[]> {
    const owner = (await readToken())?.cif;
    const kept = await read();
    const known = kept.map(({ transactionId }) => transactionId);
    const shown = (await readNotifications()).filter(isSignatureRequest);
    return [
      // An iPhone also keeps those of an app that was deleted.
      ...kept
        .filter(({ isUnseen, cif }) => isUnseen && (!cif || cif === owner))
        .map(({ message }) => message),
      ...shown.filter((message) => !known.includes(idOf(message) ?? '')),
    ];
  },

  /** Those of the customer for whom the phone is registered. */
  async readAll(): Promise<readonly SignatureRequest[]> {
    const owner = (await readToken())?.cif;
    return (await read()).filter((request) => request.cif === owner && isForPresent(request));
  },

  /** Tells of it outside the app while it waits. */
  async remind({ transactionId, message: { title, body } }: SignatureRequest, words: string): Promise<void> {
    if ((await readNotifications()).some((message) => isAbout(message, transactionId))) return;
    await showLocalNotification({ title: title ?? words, body, data: { reminderOf: transactionId } });
  },

  /** It was answered, here or elsewhere. */
  async forget(id: string): Promise<void> {
    await change((requests) => requests.filter(({ transactionId }) => transactionId !== id));
    await hideNotifications((message) => isAbout(message, id));
  },
} as const;
