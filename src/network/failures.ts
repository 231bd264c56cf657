import type { UpdateInfo } from '#/app/System';
import { i18n } from '#/i18n';
import { getConnection } from '#/platform/connectivity';
import { tellDevelopers } from '#/platform/development';
import { HttpFailure } from '#/platform/http';
import { Exceptions } from './Exceptions';
import { ClientFailure } from './HttpsClient';
import type { ServerResponse } from './ServerResponse';
import { DeviceErrors, type FailedResponse, ServiceCallError, type ServerError } from './ServiceCallError';
import { sessionRecovery } from './SessionRecovery';

const describe = (key: 'noConnection' | 'general_unknown'): ServerError => ({
  key,
  message: i18n.exceptions[key],
});

const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/** Whether an answer tells of a failure, whatever its status says. In good ones "error" is a text, if anything. */
export const hasError = (data: unknown): data is { readonly error: Partial<ServerError> } =>
  isRecord(data) && isRecord(data.error);

/** The answer demands an update. What was asked for may have been done all the same. */
export class UpdateDemand extends ServiceCallError {
  constructor(readonly answer: unknown) {
    const update = isRecord(answer) ? (answer.update as UpdateInfo | undefined) : undefined;
    super({ data: { error: { key: DeviceErrors.FORCE_UPDATE }, update } });
  }
}

/** Ends all waiting calls: the customer must take an update before anything else. */
export function handleForceUpdate({ data }: Pick<ServerResponse, 'data'>): UpdateDemand {
  const demand = new UpdateDemand(data);
  sessionRecovery.abandon(demand);
  return demand;
}

export function describeSilence(failure: unknown): ServiceCallError {
  const { response, cause } =
    failure instanceof ClientFailure ? failure : new ClientFailure(undefined, failure);
  if (response === 'timeout') return new ServiceCallError({ data: { error: { key: DeviceErrors.TIMEOUT } } });
  const isOffline = cause instanceof HttpFailure && cause.reason === 'offline';
  const error = describe(isOffline ? DeviceErrors.NO_CONNECTION : DeviceErrors.GENERAL_UNKNOWN);
  return new ServiceCallError({ data: { error } }, { cause: failure });
}

export const describeOffline = (): ServiceCallError =>
  new ServiceCallError({ data: { error: describe(DeviceErrors.NO_CONNECTION) } });

const EXPIRED: FailedResponse = { data: { error: { key: Exceptions.InvalidSessionException } } };

/** The bank has not carried the call out, because it no longer knows the session. */
export class ExpiryError extends ServiceCallError {
  constructor(
    response = EXPIRED,
    /** Whether the customer knows it: he has logged out, or stands before a login that says so itself. */
    readonly isKnownToCustomer = false,
  ) {
    super(response);
  }
}

/** What a call hears whose customer has left, whatever the bank has answered. */
export class AbsenceError extends ServiceCallError {
  constructor() {
    super(EXPIRED);
  }
}

/** Whether a failure is news to nobody: the customer has logged out, or knows it already. */
export const isNobodysNews = (error: unknown): boolean =>
  error instanceof AbsenceError || (error instanceof ExpiryError && error.isKnownToCustomer);

export function describeRefusal(response: ServerResponse): ServiceCallError {
  const data = isRecord(response.data) ? response.data : {};
  const error = hasError(data) ? (data.error as ServerError) : describe(DeviceErrors.GENERAL_UNKNOWN);
  if (error.key === Exceptions.IllegalRequestException) {
    tellDevelopers(`The bank calls a request illegal: ${error.message}`);
  }
  return new ServiceCallError({ ...response, data: { ...data, error } });
}

/** A refusal that was read while the device has no network says more about the network. */
export async function checkConnection(refusal: ServiceCallError): Promise<ServiceCallError> {
  const type = await getConnection().then(
    (connection) => connection.type,
    () => undefined,
  );
  if (type !== 'none' && type !== 'unknown') return refusal;
  const { data } = refusal.response;
  const error = { ...data.error, key: DeviceErrors.NO_CONNECTION };
  return new ServiceCallError({ ...refusal.response, data: { ...data, error } }, { cause: refusal });
}

/** What the bank has said, also where the customer reads that his device has no network. */
export const heardFromBank = (error: ServiceCallError): ServiceCallError =>
  error.cause instanceof ServiceCallError ? error.cause : error;

/**
 * Browsers and Android send a request again by themselves when its connection breaks. The bank refuses that, and what
 * became of the first one is unknown.
 */
export const isRepetition = (error: ServiceCallError): boolean =>
  heardFromBank(error).message === Exceptions.DuplicateRequestException;

/** The request was on its way when the answer failed to come: only the bank knows what it has done. */
export function isUnanswered(error: unknown): boolean {
  if (!(error instanceof ServiceCallError)) return false;
  if (isRepetition(error)) return true;
  const { TIMEOUT, GENERAL_UNKNOWN, NO_CONNECTION, UNKNOWN_IF_KEPT } = DeviceErrors;
  const { message: key, cause } = error;
  // Without a cause the device was offline from the start, and nothing was sent.
  if (key === NO_CONNECTION) return cause instanceof ServiceCallError ? isUnanswered(cause) : Boolean(cause);
  return key === TIMEOUT || key === GENERAL_UNKNOWN || key === UNKNOWN_IF_KEPT;
}

/** For what the bank is to keep for the customer: while it may have done so, he must not read that it failed. */
export function admitDoubt(error: unknown): never {
  if (!isUnanswered(error)) throw error;
  throw new ServiceCallError({ data: { error: { key: DeviceErrors.UNKNOWN_IF_KEPT } } }, { cause: error });
}
