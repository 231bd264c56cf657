/*
 * Plays the app's part in tests: it agrees on a secret with the bank, seals requests, opens
 * answers and keeps the session's cookie. `get`, `post`, `catchCall` and `control` prepare the
 * path and body, and all of them end in `send`, which adds the headers. The secret is fixed when
 * the client is made, while the cookie changes with `keepCookies`. `logIn` has to come before
 * calls that need a customer.
 */
import { createECDH, hkdfSync, randomBytes } from 'node:crypto';
import { request } from 'node:http';
import { open, seal } from './envelope';

export interface Answer<T> {
  readonly status: number;
  readonly headers: Readonly<Record<string, string | string[] | undefined>>;
  /** The body as it came over the wire. */
  readonly raw: string;
  /**
   * The parsed body, after decryption if it was sealed. `T` is what the test expects; nothing
   * checks it.
   */
  readonly data: T;
}

interface Options {
  readonly isEncrypted?: boolean;
  readonly headers?: Readonly<Record<string, string | undefined>>;
}

/** Calls the bank as the app does, over real HTTP. Cookies are sent as a browser or as a phone sends them. */
export class TestClient {
  cookie: string | undefined;
  /**
   * The order of these fields matters: `generateKeys` needs the pair, and the constructor can
   * compute the shared secret only once the keys exist.
   */
  private readonly pair = createECDH('prime256v1');
  private readonly publicKey = this.pair.generateKeys('base64', 'uncompressed');
  private readonly secret: Buffer;

  constructor(
    private readonly port: number,
    bankKey: string,
    private readonly isBrowser = true,
  ) {
    const shared = this.pair.computeSecret(Buffer.from(bankKey, 'base64'));
    // The bank has to derive the same 32 bytes from its own key and this client's public key, so
    // the hash, the info text and the length must be the same on both sides.
    this.secret = Buffer.from(hkdfSync('sha256', shared, '', 'mobile-bank/e2e/v1', 32));
  }

  /**
   * An encrypted query travels as one parameter, `id`, that holds all the fields sealed together.
   * Without a query there is nothing to seal, and the path has no question mark.
   */
  get<T>(path: string, query?: Record<string, unknown>, options: Options = {}) {
    const { isEncrypted = true } = options;
    const sealed = query && isEncrypted ? { id: seal(JSON.stringify(query), this.secret) } : query;
    const text = sealed ? `?${new URLSearchParams(sealed as Record<string, string>)}` : '';
    return this.send<T>('GET', `/bank/${path}${text}`, undefined, options);
  }

  post<T>(path: string, body: unknown = {}, options: Options = {}) {
    const { isEncrypted = true } = options;
    const plain = JSON.stringify(body);
    const sent = isEncrypted ? JSON.stringify({ data: seal(plain, this.secret) }) : plain;
    return this.send<T>('POST', `/bank/${path}`, sent, options);
  }

  /** Sends the same encrypted bytes at each call, like somebody who has intercepted a request. */
  catchCall<T>(path: string, body: unknown): () => Promise<Answer<T>> {
    // Sealed once, outside the returned function, so repeated calls carry identical bytes. The
    // request id and the cookie are still set anew at each call.
    const sent = JSON.stringify({ data: seal(JSON.stringify(body), this.secret) });
    return () => this.send<T>('POST', `/bank/${path}`, sent, {});
  }

  async control<T>(name: string, body?: unknown): Promise<T> {
    // These bodies are not sealed. Without a body, `JSON.stringify` gives undefined and a GET
    // request is sent.
    const answer = await this.send<T>(body ? 'POST' : 'GET', `/demo/${name}`, JSON.stringify(body), {});
    // Other calls return an answer of any status for the test to examine; here anything but 200
    // fails at once.
    if (answer.status !== 200) throw new Error(answer.raw);
    return answer.data;
  }

  /** Opens a session, then logs in with the password that all customers share. */
  async logIn(username: string, password = 'Demo-1234') {
    // The sign-in below has to carry the cookie of this session, so it is kept first.
    this.keepCookies(await this.get('login/session'));
    const body = { username, password, type: 'usernamePassword' };
    const answer = await this.post<{ constraints: string[]; nationalCode: string }>('login/signin', body);
    this.keepCookies(answer);
    return answer;
  }

  keepCookies({ headers }: Answer<unknown>): void {
    // A browser client gets its cookies as a JSON list in a header of the bank's own, a phone in
    // the usual `set-cookie`.
    const cookies = this.isBrowser
      ? (JSON.parse(String(headers['x-app-set-cookie'] ?? '[]')) as string[])
      : ((headers['set-cookie'] ?? []) as string[]);
    // New cookies replace all the former ones. An answer without cookies leaves them as they are.
    if (cookies.length > 0) this.cookie = cookies.join(';');
  }

  private send<T>(method: string, path: string, body: string | undefined, options: Options) {
    const { isEncrypted = true, headers: extra = {} } = options;
    // `extra` comes last, so a test can replace a header, or leave one out by giving undefined.
    const headers = {
      'Content-Type': 'application/json',
      'Device-Dna': 'test',
      platform: 'android',
      version: '2.17.10',
      appType: 'mobileBank',
      lang: 'en_us',
      'X-Request-Id': `MIVC-${randomBytes(4).toString('hex')}`,
      pubKey: isEncrypted ? this.publicKey : undefined,
      [this.isBrowser ? 'X-App-Cookie' : 'Cookie']: this.cookie,
      ...extra,
    };
    // Node throws on a header whose value is undefined, so those are removed: the cookie before
    // login, or the key of an unencrypted call.
    const given = Object.entries(headers).filter(
      (entry): entry is [string, string] => entry[1] !== undefined,
    );
    return new Promise<Answer<T>>((resolve, reject) => {
      const call = request(
        { port: this.port, method, path, headers: Object.fromEntries(given) },
        (answer) => {
          const chunks: Buffer[] = [];
          answer.on('data', (chunk: Buffer) => chunks.push(chunk));
          answer.on('error', reject);
          answer.on('end', () => {
            // Joins the chunks before decoding, because a character of several bytes may be split
            // between two of them.
            const raw = Buffer.concat(chunks).toString('utf8');
            // Only an answer with this header is decrypted; any other is parsed as it came.
            const json = answer.headers.k2k33b9b === 'Sf83k-32583' ? open(raw, this.secret) : raw;
            const { statusCode: status = 0, headers: received } = answer;
            resolve({ status, headers: received, raw, data: JSON.parse(json) as T });
          });
        },
      );
      call.on('error', reject);
      call.end(body);
    });
  }
}
