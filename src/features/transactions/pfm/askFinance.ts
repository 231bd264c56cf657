import { ExpiryError } from '#/network/failures';
import { ServiceCallError } from '#/network/ServiceCallError';

/**
 * The finance service reports an expired session as status 401 without an error key. This turns it into the app's usual
 * error for an expired session.
 */
export const askFinance = <Answer>(question: Promise<Answer>): Promise<Answer> =>
  question.catch((error: unknown) => {
    const isOver = error instanceof ServiceCallError && error.response.status === 401;
    throw isOver ? new ExpiryError() : error;
  });
