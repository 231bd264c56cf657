import type { TextGroup } from '#/i18n';
import type { TransferKind } from '#/network/services/transferServices';
import { ServiceCallError, type ServerError } from '#/network/ServiceCallError';
import { ExceptionMessageResolver } from '../errors/ExceptionMessageResolver';

const TEXTS = 'transfer.exceptions';

/** Where to find the text for a refusal, if it isn't stored under the error's own key and reason. */
interface Wording {
  readonly key?: string;
  readonly reason?: string;
  readonly section?: TextGroup;
}

const SOURCE: Wording = { reason: 'source' };
const DESTINATION: Wording = { reason: 'destination' };
const LIMIT: Wording = { key: 'exceed_withdrawal_error_type' };
const CARD: Wording = { section: 'transfer.exceptions.cardToCardTransfer' };

const TO_IBAN = {
  illegal_deposit_state_error: SOURCE,
  exceed_withdrawal_error: LIMIT,
  rtgs_policy_violated_error: { key: 'policy_violated_error' },
};

const WORDINGS: Readonly<Record<TransferKind, Readonly<Record<string, Wording>>>> = {
  cardToCard: {
    invalid_card_error: CARD,
    authentication_error: CARD,
    illegal_deposit_state_error: SOURCE,
  },
  cardToDeposit: { illegal_deposit_state_error: DESTINATION },
  cardToIban: { illegal_deposit_state_error: SOURCE },
  depositToDeposit: { exceed_withdrawal_error: LIMIT },
  depositToCard: {
    illegal_deposit_state_error: SOURCE,
    deposit_number_error: SOURCE,
    card_pan_error: DESTINATION,
    issuer_error: DESTINATION,
  },
  depositToIbanAch: TO_IBAN,
  depositToIbanRtgs: TO_IBAN,
  depositToIbanPol: TO_IBAN,
};

const detailsOf = (error: unknown): Partial<ServerError> =>
  error instanceof ServiceCallError ? error.response.data.error : {};

/** The text that tells the customer why the bank has refused his transfer. */
export function explainRefusal(error: ServiceCallError, type: TransferKind): string | undefined {
  const { getMessage } = ExceptionMessageResolver;
  const details = error.response.data.error;
  const { section = TEXTS, ...change } =
    (Object.hasOwn(WORDINGS[type], details.key) && WORDINGS[type][details.key]) || {};
  const reworded = new ServiceCallError({ data: { error: { ...details, ...change } } });
  // If there is no text for the bank's reason, the error's key may still have one.
  return getMessage(reworded, section) ?? getMessage(error, TEXTS);
}

export const createCustomError = (key: string, message?: string): ServiceCallError =>
  new ServiceCallError({ data: { error: { key, message } } });

/**
 * In transfers from a deposit to a card, the bank reports errors of the source as if they were errors of the
 * destination. This gives the right key for each.
 */
const SOURCE_ERRORS: Readonly<Record<string, string>> = {
  invalid_card_status_error: 'invalid_card_of_deposit_status_error',
  deposit_number_error: 'source_deposit_number_error',
};

export function handleTransferPreviewErrors(error: unknown, type: TransferKind): unknown {
  const { key = '' } = detailsOf(error);
  const isMeant = type === 'depositToCard' && Object.hasOwn(SOURCE_ERRORS, key);
  return isMeant ? createCustomError(SOURCE_ERRORS[key] ?? key) : error;
}
