import { ExpiryError } from '#/network/failures';
import { ServiceCallError } from '#/network/ServiceCallError';

/** The finance service says by a bare 401 that the session is over. */
export const askFinance = <Answer>(question: Promise<Answer>): Promise<Answer> =>
  question.catch((error: unknown) => {
    const isOver = error instanceof ServiceCallError && error.response.status === 401;
    throw isOver ? new ExpiryError() : error;
  });
