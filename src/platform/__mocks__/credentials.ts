import type { Credentials, CredentialStore } from '../credentialTypes';

export * from '../credentialTypes';

const kept = new Map<string, Credentials>();

/** For tests: `jest.mock('#/platform/credentials')`. Stands for a phone whose sensor accepts every face and finger. */
export const credentials = {
  getSensorKind: jest.fn<ReturnType<CredentialStore['getSensorKind']>, []>(async () => 'fingerprint'),
  has: async (server) => kept.has(server),
  get: jest.fn(async (server: string) => kept.get(server) ?? null),
  set: async (server, entry) => void kept.set(server, entry),
  remove: async (server) => void kept.delete(server),
} satisfies CredentialStore;
