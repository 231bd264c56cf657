import { createECDH, createHash, hkdfSync, type ECDH } from 'node:crypto';

const CURVE = 'prime256v1';
const KEPT_SECRETS = 200;

/** A development key, the same for the same seed, so that pages and tests can carry its public half. */
function deriveKey(seed: string): ECDH {
  const pair = createECDH(CURVE);
  for (let attempt = 0; ; attempt++) {
    const scalar = createHash('sha256').update(`${seed}/encryption/${attempt}`).digest();
    try {
      pair.setPrivateKey(scalar);
      return pair;
    } catch {
      // This digest is outside the curve's range, which happens once in four thousand million times. Try the next one.
    }
  }
}

export interface BankKeys {
  /** Uncompressed point, base64. */
  readonly publicKeyBase64: string;
  /** The secret shared with the holder of this public key; throws when it is no point of the curve. */
  agree(appPublicKey: string): Buffer;
}

export function createKeys(seed: string, privateKey = process.env.DEMO_BANK_PRIVATE_KEY): BankKeys {
  const pair = privateKey ? createECDH(CURVE) : deriveKey(seed);
  if (privateKey) pair.setPrivateKey(Buffer.from(privateKey, 'base64'));
  const secrets = new Map<string, Buffer>();
  return {
    publicKeyBase64: pair.getPublicKey('base64', 'uncompressed'),
    agree(appPublicKey) {
      const known = secrets.get(appPublicKey);
      if (known) return known;
      const shared = pair.computeSecret(Buffer.from(appPublicKey, 'base64'));
      const secret = Buffer.from(hkdfSync('sha256', shared, '', 'mobile-bank/e2e/v1', 32));
      if (secrets.size >= KEPT_SECRETS) secrets.delete(secrets.keys().next().value as string);
      secrets.set(appPublicKey, secret);
      return secret;
    },
  };
}
