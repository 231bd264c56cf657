interface RefusalDetails {
  /** For the developer who reads the answer; customers see the app's own text for the key. */
  readonly message?: string;
  readonly reason?: string;
  readonly params?: Readonly<Record<string, unknown>>;
  readonly status?: number;
}

const STATUS: Readonly<Record<string, number>> = {
  session_expire_error: 401,
  constraint_permission_error: 403,
};

/** Thrown by an operation that does not do what it was asked. */
export class Refusal extends Error {
  readonly status: number;

  constructor(
    readonly key: string,
    private readonly details: RefusalDetails = {},
  ) {
    super(details.message ?? key);
    this.status = details.status ?? STATUS[key] ?? 400;
  }

  get body(): { readonly error: object } {
    const { message, reason, params } = this.details;
    return { error: { key: this.key, message, reason, params } };
  }
}

/** For a request that doesn't match the interface. That is a bug of the app, never the customer's mistake. */
export const illegalRequest = (message: string, status = 400): Refusal =>
  new Refusal('illegal_request_error', { message, status });
