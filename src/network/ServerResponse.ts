export interface ResponseHeaders {
  readonly 'set-cookie'?: readonly string[];
  /** Values by header name, in lower case. */
  readonly [name: string]: string | readonly string[] | undefined;
}

/** What a successful call resolves with. */
export interface ServerResponse<Data = unknown> {
  readonly data: Data;
  readonly status: number;
  readonly headers: ResponseHeaders;
}
