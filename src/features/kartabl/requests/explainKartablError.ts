import { i18n, textOf } from '#/i18n';
import { ExceptionMessageResolver, StringUtils } from '#/kit/utils';
import type { ServerError } from '#/network/ServiceCallError';

const POLICIES: readonly string[] = ['policy_violated_error', 'rtgs_policy_violated_error'];

function explainPolicy({ reason, params = {} }: ServerError): string {
  const texts = i18n.transfer.exceptions.policy_violated_error;
  const text = textOf(texts, reason) || texts.defaultPolicyErrorMessage;
  const [label, limit] =
    reason === 'maxAmountPolicy'
      ? [texts.maximumAllowedAmount, params.maxAmount]
      : [texts.minimumAllowedAmount, reason === 'minAmountPolicy' ? params.minAmount : undefined];
  if (typeof limit !== 'number' && typeof limit !== 'string') return text;
  return `${text}. \n${label}${StringUtils.formatAmountWithCurrency(limit)}`;
}

/** Why a request was refused, or could not be carried out. */
export function explainKartablError(error: ServerError): string | undefined {
  if (POLICIES.includes(error.key)) return explainPolicy(error);
  return ExceptionMessageResolver.getMessage({ response: { data: { error } } }, 'transfer.exceptions');
}
