import { AppConstants } from '#/app/AppConstants';
import type { RetryMethod } from '#/app/QueuedServiceCall';
import { System, type UpdateInfo } from '#/app/System';
import { buildConfig } from '#/platform/buildConfig';
import { getConnection } from '#/platform/connectivity';
import { md5 } from '#/platform/digests';
import { upload } from '#/platform/http';
import { GeneralUtils } from '#/utils/GeneralUtils';
import { convertNumbersToEnglish } from '#/utils/text/digits';
import { publish } from '#/utils/topicBus';
import { ECDHUtils } from './ECDHUtils';
import { Exceptions } from './Exceptions';
import {
  checkConnection,
  describeAbsence,
  describeOffline,
  describeRefusal,
  describeSilence,
  handleForceUpdate,
} from './failures';
import { ClientFailure, type Headers, type HttpsClient, isSealed, toResponse } from './HttpsClient';
import { PlainClient } from './PlainClient';
import { getDefaultHeaders } from './requestHeaders';
import { resolveResponseDateFields } from './resolveResponseDateFields';
import type { ResponseHeaders, ServerResponse } from './ServerResponse';
import { ServiceCallError } from './ServiceCallError';
import { SessionManager } from './SessionManager';
import { type Call, ReplacedByReplay, SessionRecovery } from './SessionRecovery';
import { SslPinning } from './SslPinning';

export { handleForceUpdate };
export type { ResponseHeaders, ServerResponse };

/** One file of an upload; `data` is its address. */
export interface MultipartPart {
  readonly name: string;
  readonly filename: string;
  readonly type: 'file';
  readonly data: string;
}

interface OngoingRequest {
  readonly key: string;
  readonly path: string;
  /** The session that the request was sent with. */
  readonly authKey?: string;
  readonly req: Promise<ServerResponse>;
}

const SHORTEST_TIMEOUT = 30_000;
const SESSION_PATH = 'login/session';
const OTP_ERROR = AppConstants.OBSERVER_TOPICS.OTP_AUTHENTICATION_ERROR;

const isPlain = buildConfig.USE_PLAIN_CLIENT === 'true';
const client: HttpsClient = isPlain ? PlainClient : SslPinning;

function getTimeout(): number {
  const configured = Number(System.getInstance().mivoServerConfigs.timeOut) * 1000;
  return configured > SHORTEST_TIMEOUT ? configured : SHORTEST_TIMEOUT;
}

function getAddress(path: string): string {
  const { serverUrl } = System.getInstance();
  return serverUrl.endsWith('/') ? serverUrl + path : `${serverUrl}/${path}`;
}

/** Whether this payload travels encrypted end to end. */
export const needToE2E = (payload: unknown): boolean =>
  GeneralUtils.appIsMobileBank() &&
  Boolean(System.getInstance().mivoServerConfigs.e2eActivate) &&
  payload !== undefined &&
  payload !== null;

/** JSON text with ASCII digits. */
const toJson = (payload: object | null | undefined): string | undefined =>
  payload ? convertNumbersToEnglish(JSON.stringify(payload)) : undefined;

async function encrypt(json: string | undefined): Promise<{ sealed?: string; publicKey?: string }> {
  if (!needToE2E(true)) return {};
  // Asked for in one breath: the key pair can't be replaced between the cipher text and its announcement.
  const [sealed, publicKey] = await Promise.all([
    json === undefined ? undefined : ECDHUtils.encryptByECDH(json),
    ECDHUtils.getPublicKey(),
  ]);
  // Never fall back to readable text.
  if (json !== undefined && sealed === undefined) throw new Error('The request cannot be encrypted.');
  return { sealed, publicKey };
}

async function readSealed(response: ServerResponse): Promise<ServerResponse> {
  const { data } = response;
  if (!isSealed(response) || typeof data !== 'string' || data === '') return response;
  return { ...response, data: JSON.parse((await ECDHUtils.decryptByECDH(data)) ?? '') as unknown };
}

async function readAnswer(answer: ServerResponse): Promise<ServerResponse> {
  const response = await readSealed(answer);
  resolveResponseDateFields(response.data);
  const { update } = response.data as { readonly update?: UpdateInfo };
  if (update?.forceUpdate) throw handleForceUpdate(response);
  return response;
}

const recovery = new SessionRecovery(() => exchange(() => sendGet(SESSION_PATH, undefined, {})));

/** One call from the look at the network to its response record or its `ServiceCallError`. */
async function exchange(
  request: () => Promise<ServerResponse>,
  call?: Call,
  isPost = false,
): Promise<ServerResponse> {
  try {
    const { connected } = await getConnection();
    if (!connected) throw describeOffline();
    const response = await readAnswer(await request());
    if (!call) return response;
    if (!recovery.isOfPresentCustomer(call)) throw describeAbsence();
    recovery.noteAnswer(call);
    return response;
  } catch (failure) {
    if (failure instanceof ServiceCallError) throw failure;
    // Nobody can read an answer whose key went with its customer, and it is nobody's any more.
    if (call && !recovery.isOfPresentCustomer(call)) throw describeAbsence();
    const answer = failure instanceof ClientFailure ? failure.response : undefined;
    if (typeof answer !== 'object') throw describeSilence(failure);
    const refusal = describeRefusal(await readSealed(answer).catch(() => answer));
    const { key } = refusal.response.data.error;
    if (call && key === Exceptions.InvalidSessionException) recovery.handleExpiry(call, refusal);
    else if (call) recovery.noteAnswer(call);
    if (isPost && key === OTP_ERROR) publish([OTP_ERROR]);
    throw await checkConnection(refusal);
  }
}

async function sendGet(path: string, params: object | null | undefined, headers: Headers) {
  const json = toJson(params);
  const { sealed, publicKey } = await encrypt(json);
  const query = sealed ? { id: sealed } : json && (JSON.parse(json) as object);
  const allHeaders = { ...getDefaultHeaders(false, publicKey), ...headers };
  await SessionManager.resetCookies();
  return client.get(getAddress(path), query || undefined, allHeaders, getTimeout());
}

async function sendPost(path: string, json: string | undefined, headers: Headers) {
  const { sealed, publicKey } = await encrypt(json);
  const payload = sealed ? JSON.stringify({ data: sealed }) : json;
  const allHeaders = { ...getDefaultHeaders(false, publicKey), ...headers };
  await SessionManager.resetCookies();
  return client.post(getAddress(path), payload, allHeaders, getTimeout());
}

async function sendFiles(path: string, headers: Headers, parts: readonly MultipartPart[]) {
  const { publicKey } = await encrypt(undefined);
  await SessionManager.resetCookies();
  const answer = await upload({
    url: getAddress(path),
    headers: { ...getDefaultHeaders(true, publicKey), ...headers },
    parts: parts.map(({ name, filename, data }) => ({ name, filename, address: data })),
    isPinned: !isPlain,
  });
  if (answer.status === 200) return toResponse(answer, answer.body);
  throw new ClientFailure(toResponse(answer, readJson(answer.body)));
}

function readJson(text: string): unknown {
  try {
    return JSON.parse(text);
  } catch {
    return {};
  }
}

function describeCall(scope?: object, method?: RetryMethod, methodParams: readonly unknown[] = []): Call {
  return recovery.describe(scope && method && { scope, method, methodParams });
}

/** The caller's own result; nothing at all while a replay stands in for it. */
const untilReplayed = (result: Promise<ServerResponse>): Promise<ServerResponse> =>
  result.catch(async (reason: unknown) => {
    if (!(reason instanceof ReplacedByReplay)) throw reason;
    await reason.recovery;
    return new Promise<never>(() => undefined);
  });

/** The result for a caller who shares another's request: the replay is not his. */
const withoutReplay = (result: Promise<ServerResponse>): Promise<ServerResponse> =>
  result.catch((reason: unknown) => {
    throw reason instanceof ReplacedByReplay ? reason.error : reason;
  });

/**
 * The one way to the bank's server. After path, payload and headers comes what runs the whole call again when
 * the session has expired: the caller, his operation and its arguments. All fail with a `ServiceCallError`.
 */
export const Networking = {
  /** The POSTs under way; an equal one shares the answer. */
  ONGOING_REQUEST: [] as OngoingRequest[],

  get<Data = unknown>(
    path: string,
    params?: object | null,
    headers: Headers = {},
    scope?: object,
    method?: RetryMethod,
    ...methodParams: unknown[]
  ): Promise<ServerResponse<Data>> {
    // The request that opens a session neither proves nor loses one.
    const call = path === SESSION_PATH ? undefined : describeCall(scope, method, methodParams);
    const result = untilReplayed(exchange(() => sendGet(path, params, headers), call));
    return result as Promise<ServerResponse<Data>>;
  },

  post<Data = unknown>(
    path: string,
    body?: object | null,
    headers: Headers = {},
    scope?: object,
    method?: RetryMethod,
    ...methodParams: unknown[]
  ): Promise<ServerResponse<Data>> {
    const json = toJson(body);
    const key = md5(`${path}|${json ?? ''}`);
    const call = describeCall(scope, method, methodParams);
    const { authKey } = call;
    const ongoing = Networking.ONGOING_REQUEST;
    // Another customer's answer must never be shared.
    const equal = ongoing.find((entry) => entry.key === key && entry.authKey === authKey);
    if (equal) return withoutReplay(equal.req) as Promise<ServerResponse<Data>>;

    const req = exchange(() => sendPost(path, json, headers), call, true);
    const entry: OngoingRequest = { key, path, authKey, req };
    ongoing.push(entry);
    const remove = () => void ongoing.splice(ongoing.indexOf(entry), 1);
    req.then(remove, remove);
    return untilReplayed(req) as Promise<ServerResponse<Data>>;
  },

  /** Only status 200 counts as success; `data` is the answer's text. */
  upload(
    path: string,
    headers: Headers,
    scope: object | undefined,
    method: RetryMethod | undefined,
    parts: readonly MultipartPart[],
    ...methodParams: unknown[]
  ): Promise<ServerResponse<string>> {
    const call = describeCall(scope, method, methodParams);
    const result = untilReplayed(exchange(() => sendFiles(path, headers, parts), call, true));
    return result as Promise<ServerResponse<string>>;
  },
} as const;
