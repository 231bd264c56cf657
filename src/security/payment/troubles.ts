import { Exceptions } from '#/network/Exceptions';

/** With this error the bank promises to undo the order, in case it was carried out. */
export const TIMEOUT = 'service_timeout_error';

/**
 * Errors about a failure inside the bank, the card's bank or between them, while the order was being carried out. None
 * of them proves that nothing was done.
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
