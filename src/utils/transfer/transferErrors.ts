import { i18n } from '#/i18n';
import type { TransferKind } from '#/network/services/transferServices';
import { ServiceCallError, type ServerError } from '#/network/ServiceCallError';
import { ExceptionMessageResolver } from '../errors/ExceptionMessageResolver';

/** Where the text of an error key stands in `i18n.transfer.exceptions`; "*" is the reason that the bank gives. */
type ErrorTexts = Readonly<Record<string, string>>;

const TO_IBAN: ErrorTexts = {
  illegal_deposit_state_error: 'illegal_deposit_state_error.source',
  exceed_withdrawal_error: 'exceed_withdrawal_error_type.*',
  rtgs_policy_violated_error: 'policy_violated_error.*',
};

/** Where a kind of transfer has words of its own, or the bank names the wrong side. */
const TEXTS: Readonly<Record<TransferKind, ErrorTexts>> = {
  cardToCard: {
    invalid_card_error: 'cardToCardTransfer.invalid_card_error.*',
    authentication_error: 'cardToCardTransfer.authentication_error',
    illegal_deposit_state_error: 'illegal_deposit_state_error.source',
  },
  cardToDeposit: { illegal_deposit_state_error: 'illegal_deposit_state_error.destination' },
  cardToIban: { illegal_deposit_state_error: 'illegal_deposit_state_error.source' },
  depositToDeposit: { exceed_withdrawal_error: 'exceed_withdrawal_error_type.*' },
  depositToCard: {
    illegal_deposit_state_error: 'illegal_deposit_state_error.source',
    deposit_number_error: 'deposit_number_error.source',
    card_pan_error: 'card_pan_error.destination',
    issuer_error: 'issuer_error.destination',
  },
  depositToIbanAch: TO_IBAN,
  depositToIbanRtgs: TO_IBAN,
  depositToIbanPol: TO_IBAN,
};

function textAt(path: string, reason = ''): string | undefined {
  let section: unknown = i18n.transfer.exceptions;
  for (const name of path.split('.')) {
    const key = name === '*' ? reason : name;
    if (typeof section !== 'object' || section === null || !Object.hasOwn(section, key)) return undefined;
    section = (section as Record<string, unknown>)[key];
  }
  return typeof section === 'string' ? section : undefined;
}

const detailsOf = (error: unknown): Partial<ServerError> =>
  error instanceof ServiceCallError ? error.response.data.error : {};

/** What to tell the customer about a transfer that the bank has refused. */
export function explainRefusal(error: ServiceCallError, type: TransferKind): string | undefined {
  const { key, reason } = error.response.data.error;
  const texts = TEXTS[type];
  const ownText = Object.hasOwn(texts, key) ? textAt(texts[key] ?? '', reason) : undefined;
  // Of a reason that the app doesn't know, the key still tells something.
  return ownText ?? ExceptionMessageResolver.getMessage(error, 'transfer.exceptions');
}

export const createCustomError = (key: string, message?: string): ServiceCallError =>
  new ServiceCallError({ data: { error: { key, message } } });

/** Of a deposit's transfer to a card the bank says what is wrong with the source as if it were the destination. */
const SOURCE_ERRORS: ErrorTexts = {
  invalid_card_status_error: 'invalid_card_of_deposit_status_error',
  deposit_number_error: 'source_deposit_number_error',
};

export function handleTransferPreviewErrors(error: unknown, type: TransferKind): unknown {
  const { key = '' } = detailsOf(error);
  const isMeant = type === 'depositToCard' && Object.hasOwn(SOURCE_ERRORS, key);
  return isMeant ? createCustomError(SOURCE_ERRORS[key] ?? key) : error;
}
