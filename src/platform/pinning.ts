import { initializeSslPinning } from 'react-native-ssl-public-key-pinning';
import { buildConfig } from './buildConfig';
import { HttpFailure } from './httpTypes';

const hosts = new Set<string>();
let ready: Promise<void> | undefined;

/** After this call, connections to the address's host are accepted only from a server with one of the pinned keys. */
export function pinServer(url: string): Promise<void> {
  const pins = JSON.parse(buildConfig.SERVER_KEY_PINS || '[]') as string[];
  const host = /^https:\/\/([^/:?#]+)/.exec(url)?.[1];
  if (!host || pins.length === 0) {
    return Promise.reject(new HttpFailure('untrusted', `No key is known for ${url}`));
  }
  if (!ready || !hosts.has(host)) {
    hosts.add(host);
    const options = Object.fromEntries([...hosts].map((name) => [name, { publicKeyHashes: pins }]));
    ready = initializeSslPinning(options).catch((error: unknown) => {
      ready = undefined;
      throw new HttpFailure('untrusted', String(error));
    });
  }
  return ready;
}
