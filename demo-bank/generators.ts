import { createHmac, randomBytes } from 'node:crypto';
import { TICKET } from './configuration';

/** The uses of a one-time-password generator, each with the length of its codes. */
const LENGTHS = {
  MODERN_FIRST_PASSWORD: TICKET.digits,
  MODERN_SECOND_PASSWORD: 8,
  CARD_FIRST_PASSWORD: 4,
  CARD_SECOND_PASSWORD: 6,
  BRANCH: 6,
} as const;
const PERIOD_MS = 30_000;

export type GeneratorType = keyof typeof LENGTHS;
export const isGeneratorType = (name: string): name is GeneratorType => name in LENGTHS;

/**
 * An invitation that a branch hands out as a QR code. With it a phone can generate one-time passwords without a login.
 */
interface Invitation {
  readonly cif: string;
  /** If absent, the customer chooses one of the two card passwords on his phone. */
  readonly type?: GeneratorType;
  /** The code that was sent to the customer's phone to confirm the invitation. */
  readonly code: string;
  readonly until: number;
  tries: number;
}

const GOOD_FOR_MS = 10 * 60_000;
const TRIES = 3;
const CARD_TYPES: readonly GeneratorType[] = ['CARD_FIRST_PASSWORD', 'CARD_SECOND_PASSWORD'];

interface Generator {
  readonly type: GeneratorType;
  readonly seed: Buffer;
  /** The latest 30-second period whose one-time password was used. This password and earlier ones are refused. */
  lastPeriod: number;
}

/** The one-time password that a generator shows during one 30-second period, calculated by RFC 6238. */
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
  private readonly invitations = new Map<string, Invitation>();

  constructor(private readonly now: () => number) {}

  invite(invitation: Pick<Invitation, 'cif' | 'type' | 'code'>): string {
    const token = randomBytes(12).toString('base64url');
    this.invitations.set(token, { ...invitation, until: this.now() + GOOD_FOR_MS, tries: TRIES });
    return token;
  }

  /**
   * Uses up an invitation to generate one-time passwords. False if it is for another customer or type, is too old, or
   * the code is wrong.
   */
  accept(token: string, cif: string, type: GeneratorType, code: unknown): boolean {
    const invitation = this.invitations.get(token);
    if (!invitation || invitation.tries === 0 || this.now() > invitation.until) return false;
    const isMeant =
      invitation.cif === cif && (invitation.type ? invitation.type === type : CARD_TYPES.includes(type));
    if (!isMeant || invitation.code !== code) {
      invitation.tries -= 1;
      return false;
    }
    return this.invitations.delete(token);
  }

  /** Activates a new generator of one-time passwords, which replaces the customer's old one of the same type. */
  activate(cif: string, type: GeneratorType) {
    const seed = randomBytes(20);
    this.active.set(`${cif} ${type}`, { type, seed, lastPeriod: 0 });
    return { seed: seed.toString('hex'), otpLength: LENGTHS[type], otpGenerationPeriod: PERIOD_MS };
  }

  /** The one-time password that the customer's generator shows now. Creates a generator if he has none. */
  read(cif: string, type: GeneratorType): string {
    const name = `${cif} ${type}`;
    if (!this.active.has(name)) this.activate(cif, type);
    const generator = this.active.get(name);
    return generator ? codeAt(generator, Math.floor(this.now() / PERIOD_MS)) : '';
  }

  /**
   * Uses up a one-time password. The one of the previous period is also valid, since a new period may have begun while
   * the customer confirmed.
   */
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
