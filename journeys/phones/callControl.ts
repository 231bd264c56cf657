import { request, type Server } from 'node:http';
import type { AddressInfo } from 'node:net';
import { text } from 'node:stream/consumers';

/** One of the bank's controls under "/demo/". The phone's own requests go elsewhere. */
export const callControl = (server: Server, name: string, method = 'GET'): Promise<string> =>
  new Promise((resolve, reject) => {
    const { port } = server.address() as AddressInfo;
    request({ port, path: `/demo/${name}`, method }, (answer) => text(answer).then(resolve, reject))
      .on('error', reject)
      .end(method === 'POST' ? '{}' : undefined);
  });
