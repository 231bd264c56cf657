import { i18n } from '#/i18n';
import { findOut, type Outcome } from '#/network/Command';
import { heardFromBank, isRepetition } from '#/network/failures';
import { ServiceCallError } from '#/network/ServiceCallError';
import { SessionManager } from '#/network/SessionManager';
import { sessionRecovery } from '#/network/SessionRecovery';
import { ExceptionMessageResolver } from '#/utils/errors/ExceptionMessageResolver';
import type { Finding, Order, OrderDetails } from './Order';

export type Refusals = OrderDetails<unknown>['refusals'];

/** What the customer reads of a refusal, if anybody has words for it. */
export const findWords = (error: unknown, refusals: Refusals): string | undefined =>
  typeof refusals === 'function'
    ? refusals(error as ServiceCallError)
    : ExceptionMessageResolver.getMessage(error, refusals);

export type Settled =
  | Outcome<unknown>
  | { readonly is: 'notDone' }
  /** Nothing was sent: the sum of an earlier try, which the customer has read to be refused, has left his account. */
  | { readonly is: 'left' };

/** When the customer has sent it, and the first of the tries before it that may have been carried out after all. */
interface Moments {
  readonly sent: number;
  readonly firstTry?: number;
}

/** What has become of an order: where its answer leaves that open, the bank is asked. */
export async function settle(
  outcome: Outcome<unknown>,
  order: Order,
  { sent, firstTry }: Moments,
): Promise<Settled> {
  const since = firstTry ?? sent;
  if (outcome.is === 'refused' && isReason(outcome.error, order)) {
    // It may refuse this one because of the first.
    const found = firstTry === undefined ? outcome : await lookUp(order, since);
    return found.is === 'done' ? found : outcome;
  }
  if (outcome.is !== 'refused' && outcome.is !== 'unknown') return outcome;
  // What it refuses as sent before, it has got.
  const isRepeated = outcome.is === 'refused' && isRepetition(outcome.error);
  const found = await lookUp(order, since, isRepeated ? LONGEST_KNOWN_WORK : LONGEST_WORK);
  if (found.is !== 'notDone' || outcome.is === 'unknown') return found;
  const isLost = isRepeated && !hasOwnWords(outcome.error, order);
  return isLost ? { is: 'unknown' } : outcome;
}

/** A subject with words of its own for a repetition may mean an order of another day. */
function hasOwnWords(error: ServiceCallError, { details: { refusals } }: Order): boolean {
  const { getMessage } = ExceptionMessageResolver;
  const refusal = heardFromBank(error);
  return typeof refusals === 'string' && getMessage(refusal, refusals) !== getMessage(refusal);
}

/** They say that something went wrong, and not what, or that another bank hasn't answered: it may have paid. */
const REASONLESS: readonly string[] = [
  'general_error',
  'Exception',
  'SystemMalFunctionException',
  'card_issuer_not_response',
];

/**
 * Whether whoever has answered finds fault with the order, or nothing has left the device. With 408 some gateways say
 * that the bank hasn't answered them.
 */
export function isFaultFound(error: ServiceCallError): boolean {
  const { status } = heardFromBank(error).response;
  return status === undefined || (status >= 400 && status < 500 && status !== 408);
}

/**
 * Whether a refusal says why nothing was done. A bank that breaks down, and a gateway that gives up waiting for it,
 * answer with an error as well, also after the order was carried out.
 */
function isReason(error: ServiceCallError, { details: { refusals } }: Order): boolean {
  if (isRepetition(error)) return false;
  if (isFaultFound(error)) return true;
  const refusal = heardFromBank(error);
  const words = findWords(refusal, refusals);
  return !REASONLESS.includes(refusal.message) && Boolean(words) && words !== i18n.exceptions.general_error;
}

/** How long a bank can be at work on an order after the line has broken, in milliseconds. */
const LONGEST_WORK = 5500;
/** The same where it is known to have the order: what it doesn't show yet will come. */
const LONGEST_KNOWN_WORK = 15_000;
const BETWEEN_QUESTIONS = 1000;

/** A bank that has just broken down may not be able to look anything up either. */
function waitWhileBroken(error: unknown): Finding<unknown> {
  if (error instanceof ServiceCallError && Number(error.response.status) >= 500) return { is: 'notYet' };
  throw error;
}

/**
 * Gives what the bank holds of an order in place of its answer.
 * @param since when the customer has sent it first.
 * @param patience asks again for so long while that is nothing.
 */
export async function lookUp({ details: { trace } }: Order, since: number, patience = 0): Promise<Settled> {
  const find = trace?.find;
  if (!find) return { is: 'unknown' };
  const ask = () => findOut(() => find(since).catch(waitWhileBroken));
  const end = Date.now() + patience;
  const askOn = async () => {
    let found = await ask();
    while (found && found.is !== 'done' && Date.now() < end) {
      await new Promise((resolve) => setTimeout(resolve, BETWEEN_QUESTIONS));
      found = await ask();
    }
    return found;
  };
  let found = await askOn();
  // Whoever comes back to the app after a while finds the session over as well, and the question waits for his login.
  if (!found && sessionRecovery.isAskingForLogin()) {
    await sessionRecovery.whenOver();
    if (SessionManager.isLogin()) found = await askOn();
  }
  return found && found.is !== 'notYet' ? found : { is: 'unknown' };
}
