import type { TextGroup } from '#/i18n';
import type { TransferKind } from '#/network/services/transferServices';
import { ServiceCallError, type ServerError } from '#/network/ServiceCallError';
import { ExceptionMessageResolver } from '../errors/ExceptionMessageResolver';

const TEXTS = 'transfer.exceptions';

/** Where the words for a refusal stand, as far as its own key and reason don't lead there. */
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

/** What to tell the customer about a transfer that the bank has refused. */
export function explainRefusal(error: ServiceCallError, type: TransferKind): string | undefined {
  const { getMessage } = ExceptionMessageResolver;
  const details = error.response.data.error;
  const { section = TEXTS, ...change } =
    (Object.hasOwn(WORDINGS[type], details.key) && WORDINGS[type][details.key]) || {};
  const reworded = new ServiceCallError({ data: { error: { ...details, ...change } } });
  // Of a reason that the app doesn't know, the key still tells something.
  return getMessage(reworded, section) ?? getMessage(error, TEXTS);
}

export const createCustomError = (key: string, message?: string): ServiceCallError =>
  new ServiceCallError({ data: { error: { key, message } } });

/** Of a deposit's transfer to a card the bank says what is wrong with the source as if it were the destination. */
const SOURCE_ERRORS: Readonly<Record<string, string>> = {
  invalid_card_status_error: 'invalid_card_of_deposit_status_error',
  deposit_number_error: 'source_deposit_number_error',
};

export function handleTransferPreviewErrors(error: unknown, type: TransferKind): unknown {
  const { key = '' } = detailsOf(error);
  const isMeant = type === 'depositToCard' && Object.hasOwn(SOURCE_ERRORS, key);
  return isMeant ? createCustomError(SOURCE_ERRORS[key] ?? key) : error;
}
