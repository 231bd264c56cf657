import { i18n } from '#/i18n';
import { ExceptionMessageResolver } from '#/kit/utils';
import type { ServerError } from '#/network/ServiceCallError';

/** Why a request was refused, or could not be carried out. */
export function explainKartablError(error: ServerError): string | undefined {
  // The usual texts advise to change the amount or the paying deposit, which isn't possible any more for a request in
  // this list.
  const causes = i18n.transferReport.transferProblemType;
  if (error.key === 'insufficient_funds_error') return causes.INSUFFICIENT_FUNDS;
  if (error.reason === 'source') return causes.ILLEGAL_SOURCE_DEPOSIT_STATE;
  const key = error.key === 'rtgs_policy_violated_error' ? 'policy_violated_error' : error.key;
  return ExceptionMessageResolver.getMessage(
    { response: { data: { error: { ...error, key } } } },
    'transfer.exceptions',
  );
}
