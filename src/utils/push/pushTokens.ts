/** None of these ever fails. */
interface PushTokens {
  registerToken(): Promise<unknown>;
  renewToken(): Promise<unknown>;
}

let manager: PushTokens | undefined;

/** The manager of push messages lives above the helpers, so it names itself to them when it starts. */
export function setPushTokens(tokens: PushTokens | undefined): void {
  manager = tokens;
}

export const pushTokens: PushTokens = {
  registerToken: async () => manager?.registerToken(),
  renewToken: async () => manager?.renewToken(),
};
