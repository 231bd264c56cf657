import type { Language } from './texts';

/** By which ways the bank's messages reach a customer, and what he has paid for. */

/** A phone that gets the bank's messages. */
export interface Phone {
  readonly platformId: string;
  /** By which the push service finds it. */
  token: string;
  readonly uniqueId: string;
  readonly platformType: string;
  readonly platformVersion: string;
  readonly platformModel: string;
  readonly language: Language;
  /** With which messages to it are encrypted, where the app wants that. */
  readonly secret?: Buffer;
}

export interface MediaMembership {
  readonly groupId: string;
  readonly until?: number;
}

export interface SmsMembership {
  readonly packageId: string;
  readonly begin: number;
  until?: number;
  autoExtend: boolean;
  /** Pays when it is extended. */
  readonly payer?: string;
}

export interface SmsAccount {
  /** Nobody is known by this number to the SMS service. */
  readonly isUnknown?: boolean;
  current?: SmsMembership;
  /** Paid and valid still, but replaced by a newer one. */
  old: readonly SmsMembership[];
  /** Without a package the bank's own messages go on until then. */
  readonly basicUntil: number;
}
