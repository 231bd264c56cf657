/** None of these functions ever fails. */
interface PushTokens {
  registerToken(): Promise<unknown>;
  renewToken(): Promise<unknown>;
}

let manager: PushTokens | undefined;

/**
 * The manager of push messages passes itself in here when it starts, because helpers that need these functions must not
 * import it.
 */
export function setPushTokens(tokens: PushTokens | undefined): void {
  manager = tokens;
}

export const pushTokens: PushTokens = {
  registerToken: async () => manager?.registerToken(),
  renewToken: async () => manager?.renewToken(),
};
