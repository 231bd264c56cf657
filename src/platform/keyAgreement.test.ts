import { buildConfig } from './buildConfig';
import { keyAgreement } from './keyAgreement';

const mockStored = new Map<string, string>();
jest.mock('./secureStore', () => ({
  messageKeys: {
    get: async (key: string) => mockStored.get(key) ?? null,
    set: async (key: string, value: string) => void mockStored.set(key, value),
    remove: async (key: string) => void mockStored.delete(key),
  },
}));
jest.mock('./cryptography', () => {
  let pairs = 0;
  const createKeyPair = async () => {
    const publicKey = `key ${++pairs}`;
    const seal = (other: string) => async (plain: string) => `${publicKey} for ${other}: ${plain}`;
    return { publicKey, agree: async (other: string) => ({ seal: seal(other) }) };
  };
  return {
    createKeyPair,
    keyPairs: { get: async () => undefined, create: createKeyPair, remove: async () => undefined },
  };
});

test('after the app’s key pair is removed, requests are encrypted with a new key pair, and getPublicKey returns its public key', async () => {
  Object.assign(buildConfig, { SERVER_PUBLIC_KEY: 'bank' });
  const old = Promise.all([keyAgreement.encrypt('a'), keyAgreement.getPublicKey()]);
  void keyAgreement.removeGeneratedKey();
  const fresh = Promise.all([keyAgreement.encrypt('b'), keyAgreement.getPublicKey()]);
  expect(await old).toEqual(['key 1 for bank: a', 'key 1']);
  expect(await fresh).toEqual(['key 2 for bank: b', 'key 2']);
});

test('the key for push messages is kept until it is destroyed', async () => {
  expect(await keyAgreement.hasKey('push')).toBe(false);
  await keyAgreement.storeServerPublicKey('push', 'push server');
  expect(await keyAgreement.hasKey('push')).toBe(true);
  expect([...mockStored.values()]).toEqual(['push server']);
  expect(await keyAgreement.encrypt('a', 'push')).toContain('for push server');
  await keyAgreement.destroyStoredKey('push');
  expect(await keyAgreement.hasKey('push')).toBe(false);
  expect(mockStored.size).toBe(0);
});
