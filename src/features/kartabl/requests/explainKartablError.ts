import { ExceptionMessageResolver } from '#/kit/utils';
import type { ServerError } from '#/network/ServiceCallError';

/** Why a request was refused, or could not be carried out. */
export function explainKartablError(error: ServerError): string | undefined {
  const key = error.key === 'rtgs_policy_violated_error' ? 'policy_violated_error' : error.key;
  return ExceptionMessageResolver.getMessage(
    { response: { data: { error: { ...error, key } } } },
    'transfer.exceptions',
  );
}
