import { request, type Server } from 'node:http';
import type { AddressInfo } from 'node:net';
import { text } from 'node:stream/consumers';

/** One of the bank's controls under "/demo/". The phone's own requests go elsewhere. */
export const callControl = (server: Server, name: string, method = 'GET', body = {}): Promise<string> =>
  new Promise((resolve, reject) => {
    const { port } = server.address() as AddressInfo;
    // The bank closes connections that have rested for a while, maybe just as another request is on its way.
    request(
      { port, path: `/demo/${name}`, method, agent: false },
      (answer) => void text(answer).then(resolve, reject),
    )
      .on('error', reject)
      .end(method === 'POST' ? JSON.stringify(body) : undefined);
  });

/** What the push service has for the phone. */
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
