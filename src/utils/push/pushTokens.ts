/** None of these functions ever fails. */
interface PushTokens {
  registerToken(): Promise<unknown>;
  renewToken(): Promise<unknown>;
}

let manager: PushTokens | undefined;

/** Called by the manager of push messages when it starts, because the helpers that use it must not import it. */
export function setPushTokens(tokens: PushTokens | undefined): void {
  manager = tokens;
}

export const pushTokens: PushTokens = {
  registerToken: async () => manager?.registerToken(),
  renewToken: async () => manager?.renewToken(),
};
