import { System, type UpdateInfo } from '#/app/System';
import { i18n } from '#/i18n';
import { getConnection } from '#/platform/connectivity';
import { HttpFailure } from '#/platform/http';
import { Exceptions } from './Exceptions';
import { ClientFailure } from './HttpsClient';
import type { ServerResponse } from './ServerResponse';
import { DeviceErrors, ServiceCallError, type ServerError } from './ServiceCallError';

const describe = (key: 'noConnection' | 'general_unknown'): ServerError => ({
  key,
  message: i18n.exceptions[key],
});

const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/** The customer must take an update before anything else: no waiting call is of use any more. */
export function handleForceUpdate({ data }: Pick<ServerResponse, 'data'>): ServiceCallError {
  System.getInstance().waitForLoginServices = [];
  const update = isRecord(data) ? (data.update as UpdateInfo | undefined) : undefined;
  return new ServiceCallError({ data: { error: { key: DeviceErrors.FORCE_UPDATE }, update } });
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

/** What a call hears whose customer has left. */
export const describeAbsence = (): ServiceCallError =>
  new ServiceCallError({ data: { error: { key: Exceptions.InvalidSessionException } } });

export function describeRefusal(response: ServerResponse): ServiceCallError {
  const data = isRecord(response.data) ? response.data : {};
  const error = isRecord(data.error)
    ? (data.error as unknown as ServerError)
    : describe(DeviceErrors.GENERAL_UNKNOWN);
  return new ServiceCallError({ ...response, data: { ...data, error } });
}

/** A refusal that was read while the device has no network says more about the network. */
export async function checkConnection(refusal: ServiceCallError): Promise<ServiceCallError> {
  const { type } = await getConnection();
  if (type !== 'none' && type !== 'unknown') return refusal;
  const { data } = refusal.response;
  const error = { ...data.error, key: DeviceErrors.NO_CONNECTION };
  return new ServiceCallError({ ...refusal.response, data: { ...data, error } });
}
