import { Exceptions } from '#/network/Exceptions';

/** With this refusal the bank promises to undo what it may have carried out. */
export const TIMEOUT = 'service_timeout_error';

/**
 * Refusals that speak of what went wrong at the bank, at the card's bank or between them while the order was carried
 * out. None of them says that nothing was done.
 */
const TROUBLES: readonly string[] = [
  TIMEOUT,
  'server_busy_error',
  'SystemMalFunctionException',
  'card_issuer_not_response',
  'card_issuer_error',
  'card_issuer_responsibility_error',
  'switch_responsibility_error',
  Exceptions.PolPayGatewayInternalError,
  Exceptions.KestroHqInternalException,
];

export const isTrouble = (word = ''): boolean => TROUBLES.includes(word);
