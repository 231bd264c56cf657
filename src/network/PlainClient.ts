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
    // What is no JSON comes from somebody on the way, such as a hotel's network: lists would be taken for empty.
    throw new ClientFailure(toResponse(answer, {}));
  }
  const response = toResponse(answer, data);
  if (!isSuccess(answer.status)) throw new ClientFailure(response);
  return response;
}

/** Talks to any server that the system trusts. */
export const PlainClient = createClient(exchange);
