import { createHmac, randomBytes } from 'node:crypto';
import { TICKET } from './configuration';

/** What the phones' generators are for, and how long their codes are. */
const LENGTHS = { MODERN_FIRST_PASSWORD: TICKET.digits, CARD_SECOND_PASSWORD: 6 } as const;
const PERIOD_MS = 30_000;

export type GeneratorType = keyof typeof LENGTHS;
export const isGeneratorType = (name: string): name is GeneratorType => name in LENGTHS;

interface Generator {
  readonly type: GeneratorType;
  readonly seed: Buffer;
  /** Periods whose code has been used. */
  lastPeriod: number;
}

/** The code that a generator shows in one period: RFC 6238. */
function codeAt({ seed, type }: Generator, period: number): string {
  const counter = Buffer.alloc(8);
  counter.writeBigUInt64BE(BigInt(period));
  const digest = createHmac('sha1', seed).update(counter).digest();
  const value = digest.readUInt32BE((digest.at(-1) ?? 0) & 15) & 0x7fffffff;
  return String(value % 10 ** LENGTHS[type]).padStart(LENGTHS[type], '0');
}

/** The one-time-password generators that customers have activated on their phones. */
export class Generators {
  private readonly active = new Map<string, Generator>();

  constructor(private readonly now: () => number) {}

  /** A new one takes the place of the old. */
  activate(cif: string, type: GeneratorType) {
    const seed = randomBytes(20);
    this.active.set(`${cif} ${type}`, { type, seed, lastPeriod: 0 });
    return { seed: seed.toString('hex'), otpLength: LENGTHS[type], otpGenerationPeriod: PERIOD_MS };
  }

  /** The code that a customer reads from his device now; who has none yet is given one. */
  read(cif: string, type: GeneratorType): string {
    const name = `${cif} ${type}`;
    if (!this.active.has(name)) this.activate(cif, type);
    const generator = this.active.get(name);
    return generator ? codeAt(generator, Math.floor(this.now() / PERIOD_MS)) : '';
  }

  /** Uses a code up. The last one is still good: it may have changed while the customer confirmed. */
  redeem(cif: string, type: GeneratorType, code: unknown): boolean {
    const generator = this.active.get(`${cif} ${type}`);
    if (!generator) return false;
    const present = Math.floor(this.now() / PERIOD_MS);
    const period = [present, present - 1].find(
      (one) => one > generator.lastPeriod && codeAt(generator, one) === code,
    );
    if (period === undefined) return false;
    generator.lastPeriod = period;
    return true;
  }
}
