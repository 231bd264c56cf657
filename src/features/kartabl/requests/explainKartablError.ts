import { i18n } from '#/i18n';
import { ExceptionMessageResolver } from '#/kit/utils';
import type { ServerError } from '#/network/ServiceCallError';

/** Why a request was refused, or could not be carried out. */
export function explainKartablError(error: ServerError): string | undefined {
  // The usual text about missing money advises to change the amount or the deposit, which isn't possible any more for a
  // request in this list.
  if (error.key === 'insufficient_funds_error')
    return i18n.transferReport.transferProblemType.INSUFFICIENT_FUNDS;
  const key = error.key === 'rtgs_policy_violated_error' ? 'policy_violated_error' : error.key;
  return ExceptionMessageResolver.getMessage(
    { response: { data: { error: { ...error, key } } } },
    'transfer.exceptions',
  );
}
