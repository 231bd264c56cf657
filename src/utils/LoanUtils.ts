import type { Operation } from '#/network/operation';
import type { ServerResponse } from '#/network/ServerResponse';
import { Services } from '#/network/Services';
import { replay } from './replay';

/** Reports to its callbacks, also when a new session was needed in between. */
function withCallbacks<Params, Answer>(operation: Operation<Params, Answer>) {
  const call = (
    request: Params,
    onSuccess?: (answer: ServerResponse<Answer>) => void,
    onFailure: (error: unknown) => void = () => undefined,
  ): void => {
    void operation(request, ...replay(call, request, onSuccess, onFailure)).then(onSuccess, onFailure);
  };
  return call;
}

/** Payments of loan instalments. */
export const LoanUtils = {
  loanCardPreview: withCallbacks(Services.loanCardPreview),
  loanDepositPreview: withCallbacks(Services.loanDepositPreview),
  loadCardPay: withCallbacks(Services.loanCardPay),
  loadDepositPay: withCallbacks(Services.loanDepositPay),
} as const;
