export interface HttpRequest {
  readonly method: 'GET' | 'POST';
  readonly url: string;
  readonly headers?: Readonly<Record<string, string>>;
  readonly body?: string;
  /** Milliseconds; without it the request waits as long as it takes. */
  readonly timeout?: number;
  /** Takes an answer only from a server that holds one of the build's keys. Pages leave that to their browser. */
  readonly isPinned?: boolean;
}

export interface HttpAnswer {
  readonly status: number;
  readonly body: string;
  /** By lower-case names, without the cookies. */
  readonly headers: Readonly<Record<string, string>>;
  /** The "Set-Cookie" lines. */
  readonly cookies: readonly string[];
}

interface UploadPart {
  readonly name: string;
  readonly filename: string;
  /** Address of a file, as `fileAddress` gives it. */
  readonly address: string;
}

export interface UploadRequest extends Pick<HttpRequest, 'url' | 'headers' | 'isPinned'> {
  readonly parts: readonly UploadPart[];
}

export interface DownloadRequest extends Pick<HttpRequest, 'url' | 'headers'> {
  /** Path under the app's cache folder; an earlier file gives way. */
  readonly path: string;
  /** From 0 to 1, at most every 250 ms; silent when the server doesn't tell the size. */
  readonly onProgress?: (fraction: number) => void;
  /** Ends the download; it then fails. */
  readonly signal?: AbortSignal;
}

/** No answer came. */
export class HttpFailure extends Error {
  override readonly name = 'HttpFailure';

  constructor(
    readonly reason: 'timeout' | 'offline' | 'untrusted' | 'failed',
    message: string,
  ) {
    super(message);
  }
}

/** The system must write a form's content type itself: only it knows the boundary between the parts. */
export const withoutType = (headers: HttpRequest['headers'] = {}): Record<string, string> =>
  Object.fromEntries(Object.entries(headers).filter(([name]) => name.toLowerCase() !== 'content-type'));
