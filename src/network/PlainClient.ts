import { type HttpRequest, send } from '#/platform/http';
import { ClientFailure, createClient, isSealed, isSuccess, toResponse } from './HttpsClient';
import type { ServerResponse } from './ServerResponse';

function readBody(body: string): unknown {
  try {
    return JSON.parse(body);
  } catch {
    return body;
  }
}

async function exchange(request: HttpRequest): Promise<ServerResponse> {
  const answer = await send(request).catch((error: unknown) => {
    throw new ClientFailure(undefined, error);
  });
  const response = toResponse(answer, isSealed(answer) ? answer.body : readBody(answer.body));
  if (!isSuccess(answer.status)) throw new ClientFailure(response);
  return response;
}

/** The same requests to whichever server the system trusts. */
export const PlainClient = createClient(exchange);
