import { type HttpRequest, send } from '#/platform/http';
import { ClientFailure, createClient, isSealed, isSuccess, toResponse } from './HttpsClient';
import type { ServerResponse } from './ServerResponse';

async function exchange(request: HttpRequest): Promise<ServerResponse> {
  const answer = await send(request).catch((error: unknown) => {
    throw new ClientFailure(undefined, error);
  });
  let data: unknown = answer.body;
  try {
    if (answer.body && !isSealed(answer)) data = JSON.parse(answer.body);
  } catch {
    // An answer that isn't JSON doesn't come from the bank but, for example, from a hotel's network. It must fail, or
    // lists would look empty.
    throw new ClientFailure(toResponse(answer, {}));
  }
  const response = toResponse(answer, data);
  if (!isSuccess(answer.status)) throw new ClientFailure(response);
  return response;
}

/** Talks to any server whose certificate the system trusts. */
export const PlainClient = createClient(exchange);
