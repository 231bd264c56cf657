import { HttpFailure, type HttpRequest, send } from '#/platform/http';
import { ClientFailure, createClient, isSealed, isSuccess, toResponse } from './HttpsClient';
import type { ServerResponse } from './ServerResponse';

async function exchange(request: HttpRequest): Promise<ServerResponse> {
  const answer = await send({ ...request, isPinned: true }).catch((error: unknown) => {
    const isTimeout = error instanceof HttpFailure && error.reason === 'timeout';
    throw new ClientFailure(isTimeout ? 'timeout' : String((error as Error).message), error);
  });
  let data: unknown;
  try {
    if (!answer.body) data = [];
    else data = isSealed(answer) ? answer.body : JSON.parse(answer.body);
  } catch {
    throw new ClientFailure(toResponse(answer, {}));
  }
  const response = toResponse(answer, data);
  if (!isSuccess(answer.status)) throw new ClientFailure(response);
  return response;
}

/** Talks only to servers whose TLS key is pinned in this build. */
export const SslPinning = createClient(exchange);
