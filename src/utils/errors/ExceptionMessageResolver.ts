import { i18n, type TextGroup, textOf } from '#/i18n';
import type { Amount } from '#/models/Amount';
import { DateUtils } from '../dates/DateUtils';
import { formatAmountWithCurrency } from '../text/amounts';
import { replacePlaceholders } from '../text/masks';

interface ErrorDetails {
  readonly key?: string;
  readonly reason?: string;
  readonly params?: {
    readonly nextValidStepTime?: number;
    readonly chequeUser?: string;
    readonly maxAmount?: Amount;
    readonly minAmount?: Amount;
  };
}

const TOO_SOON = 'otp_generation_not_allowed_error';
const CARD_STATUS_ERROR = 'invalid_card_epayment_service_status_error';

/** Whether the bank refuses the card or deposit that pays. In any payment, the texts for transfers say what is wrong. */
const isAboutPayer = ({ key, reason }: ErrorDetails): boolean =>
  reason === 'source' || key === 'invalid_source_card_status_error';

/** What the bank says about an error. Empty for errors that don't come from the bank. */
const detailsOf = (error: unknown): ErrorDetails =>
  (error as { response?: { data?: { error?: ErrorDetails } } } | undefined)?.response?.data?.error ?? {};

const entryOf = (section: unknown, name: string): unknown =>
  typeof section === 'object' && section !== null && Object.hasOwn(section, name)
    ? (section as Record<string, unknown>)[name]
    : undefined;

/** The key of the text for a reason that the app doesn't know. */
const ANY_REASON = 'defaultPolicyErrorMessage';

/** The text for a key in a group of texts, if there is one. Some keys have a separate text for each reason. */
function textAt(path: TextGroup, key: string | undefined, reason = ''): string | undefined {
  if (!key) return undefined;
  const found = [...path.split('.'), key].reduce<unknown>(entryOf, i18n);
  const text = typeof found === 'object' ? (entryOf(found, reason) ?? entryOf(found, ANY_REASON)) : found;
  return typeof text === 'string' && text ? text : undefined;
}

function cardStatusText(reason: string | undefined): string | undefined {
  if (!reason) return textAt('exceptions', CARD_STATUS_ERROR);
  return replacePlaceholders(
    textAt('paymentScreen.exceptions', CARD_STATUS_ERROR) ?? '',
    textAt('cardEPaymentStatusTypes', reason) ?? '',
  );
}

/** Fills in which of a cheque's people is meant. If the bank doesn't say, a general text is used instead. */
function fillChequeUser(text: string, { key, params }: ErrorDetails): string | undefined {
  if (!key?.startsWith('invalid_cheque_user_') || !text.includes('{0}')) return text;
  const { ChequeUser } = i18n.exceptions.payCheque;
  const person = textOf(ChequeUser, params?.chequeUser) || textOf(i18n.payCheque, params?.chequeUser);
  return person ? replacePlaceholders(text, person) : textAt('exceptions.payCheque', key);
}

/** If an amount was too high or too low, adds the limit to the text. */
function nameLimit(text: string, { reason, params = {} }: ErrorDetails): string {
  const { maximumAllowedAmount, minimumAllowedAmount } = i18n.transfer.exceptions.policy_violated_error;
  const [label, limit] =
    reason === 'maxAmountPolicy'
      ? [maximumAllowedAmount, params.maxAmount]
      : [minimumAllowedAmount, reason === 'minAmountPolicy' ? params.minAmount : undefined];
  if (limit === undefined) return text;
  return `${text.replace(/\.$/, '')}. \n${label}${formatAmountWithCurrency(limit)}`;
}

export class ExceptionMessageResolver {
  /**
   * The text that tells the customer about a failed call. A text in the feature's own section comes before a general
   * one.
   */
  static getMessage(error: unknown, prefix?: TextGroup): string | undefined {
    const details = detailsOf(error);
    const { key, reason, params } = details;
    if (params?.nextValidStepTime) {
      const now = DateUtils.now().getTime();
      return replacePlaceholders(
        i18n.exceptions.otp_generation_not_allowed_error,
        DateUtils.getDiffsInMinutes(Math.max(params.nextValidStepTime, now), now),
      );
    }
    // The usual text for this error contains the waiting time, which the bank hasn't sent here.
    if (key === TOO_SOON) return i18n.messages.tryAgainLater;
    const text =
      (key === CARD_STATUS_ERROR && cardStatusText(reason)) ||
      (prefix && textAt(prefix, key, reason)) ||
      (isAboutPayer(details) && textAt('transfer.exceptions', key, 'source')) ||
      textAt('exceptions', key, reason);
    return text && fillChequeUser(nameLimit(text, details), details);
  }

  /** Like `getMessage`, but gives a general text if there is no other. */
  static describe(error: unknown, prefix?: TextGroup): string {
    return ExceptionMessageResolver.getMessage(error, prefix) ?? i18n.exceptions.general_error;
  }
}
