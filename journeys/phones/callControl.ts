import { request, type Server } from 'node:http';
import type { AddressInfo } from 'node:net';
import { text } from 'node:stream/consumers';

/** Calls one of the demo bank's controls under "/demo/", which the app itself doesn't use. */
export const callControl = (server: Server, name: string, method = 'GET', body = {}): Promise<string> =>
  new Promise((resolve, reject) => {
    const { port } = server.address() as AddressInfo;
    // Uses a new connection each time: the bank may close an idle one just when another request is sent.
    request(
      { port, path: `/demo/${name}`, method, agent: false },
      (answer) => void text(answer).then(resolve, reject),
    )
      .on('error', reject)
      .end(method === 'POST' ? JSON.stringify(body) : undefined);
  });

/** Resolves to the next message of the push service for this token. */
export const receivePush = (server: Server, token: string): Promise<{ readonly data?: object }> =>
  new Promise((resolve, reject) => {
    const { port } = server.address() as AddressInfo;
    const connection = request({ port, path: `/demo/pushes?token=${token}` }, (stream) =>
      stream.on('data', (piece) => {
        const [, message] = /^data: (.*)$/m.exec(String(piece)) ?? [];
        if (!message) return;
        connection.destroy();
        resolve(JSON.parse(message) as { readonly data?: object });
      }),
    );
    connection.on('error', reject).end();
  });
