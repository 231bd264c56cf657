import { type IncomingMessage, request } from 'node:http';

type Answer = (event: string, ...details: unknown[]) => void;

interface Order {
  readonly method: string;
  readonly url: string;
  readonly headers: Readonly<Record<string, string>>;
  readonly body?: string;
  readonly timeout: number;
}

async function read(message: IncomingMessage): Promise<string> {
  const chunks: Buffer[] = [];
  for await (const chunk of message as AsyncIterable<Buffer>) chunks.push(chunk);
  return Buffer.concat(chunks).toString('utf8');
}

/** Phones pass each header as one text. Several headers with the same name are joined by commas. */
const joinHeaders = ({ headers }: IncomingMessage): Record<string, string> =>
  Object.fromEntries(
    Object.entries(headers).map(([name, value]) => [
      name,
      Array.isArray(value) ? value.join(', ') : String(value),
    ]),
  );

/** Sends a request, and reports its progress by the events of React Native's networking module. */
function exchange(id: number, { method, url, headers, body, timeout }: Order, tell: Answer): void {
  const fail = (error: Error, isTimeout = false) =>
    tell('didCompleteNetworkResponse', id, error.message, isTimeout);
  try {
    const sent = request(globalThis.phone.route(url), { method, headers, agent: false }, (message) => {
      tell('didReceiveNetworkResponse', id, message.statusCode, joinHeaders(message), url);
      read(message).then((text) => {
        tell('didReceiveNetworkData', id, text);
        tell('didCompleteNetworkResponse', id, null, false);
      }, fail);
    });
    sent.on('error', fail);
    if (timeout) sent.setTimeout(timeout, () => sent.destroy(new Error('timeout')));
    sent.end(body);
  } catch (error) {
    fail(error as Error);
  }
}

interface Body {
  readonly string?: string;
}

interface IosOrder extends Omit<Order, 'body'> {
  readonly data: Body;
}

/** React Native's networking module, whose interface differs between Android and iOS. */
export function createNetworking(tell: Answer): object {
  let last = 0;
  const shared = {
    abortRequest: () => undefined,
    clearCookies: (done: (removedAny: boolean) => void) => done(true),
    addListener: () => undefined,
    removeListeners: () => undefined,
  };
  if (globalThis.phone.os === 'ios') {
    return {
      ...shared,
      sendRequest({ data, ...order }: IosOrder, hear: (id: number) => void) {
        const id = ++last;
        hear(id);
        exchange(id, { ...order, body: data.string }, tell);
      },
    };
  }
  return {
    ...shared,
    // On Android, web pages inside the app share the cookies of its requests.
    clearCookies(done: (removedAny: boolean) => void) {
      globalThis.phone.cookies.clear();
      done(true);
    },
    sendRequest(
      method: string,
      url: string,
      id: number,
      headers: readonly (readonly [string, string])[],
      data: Body,
      _type: string,
      _isIncremental: boolean,
      timeout: number,
    ) {
      const order = { method, url, headers: Object.fromEntries(headers), body: data.string, timeout };
      const isRefused =
        !/^(get|head)$/i.test(method) &&
        data.string !== undefined &&
        !headers.some(([name]) => name.toLowerCase() === 'content-type');
      // The caller can only match events to its request after this call has returned.
      setImmediate(() => {
        if (isRefused) tell('didCompleteNetworkResponse', id, 'The body has no type.', false);
        else exchange(id, order, tell);
      });
    },
  };
}
