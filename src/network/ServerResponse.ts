export interface ResponseHeaders {
  readonly 'set-cookie'?: readonly string[];
  /** Headers by lower-case names. */
  readonly [name: string]: string | readonly string[] | undefined;
}

/** What a successful call completes with. */
export interface ServerResponse<Data = unknown> {
  readonly data: Data;
  readonly status: number;
  readonly headers: ResponseHeaders;
}
