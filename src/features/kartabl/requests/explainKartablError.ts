import { i18n } from '#/i18n';
import { ExceptionMessageResolver } from '#/kit/utils';
import type { ServerError } from '#/network/ServiceCallError';

const POLICY = 'policy_violated_error';

/** Why a request was refused, or could not be carried out. */
export function explainKartablError(error: ServerError): string | undefined {
  const isPolicy = error.key === POLICY || error.key === `rtgs_${POLICY}`;
  const details = isPolicy ? { ...error, key: POLICY } : error;
  const text = ExceptionMessageResolver.getMessage(
    { response: { data: { error: details } } },
    'transfer.exceptions',
  );
  return text ?? (isPolicy ? i18n.transfer.exceptions[POLICY].defaultPolicyErrorMessage : undefined);
}
