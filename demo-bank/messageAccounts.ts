import type { Language } from './texts';

/** A phone that gets the bank's messages. */
export interface Phone {
  readonly platformId: string;
  /** The push service finds the phone by this token. */
  token: string;
  readonly uniqueId: string;
  readonly platformType: string;
  readonly platformVersion: string;
  readonly platformModel: string;
  readonly language: Language;
  /** The key with which messages to this phone are encrypted, if the app wants that. */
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
  /** The deposit that pays when the SMS package is renewed. */
  readonly payer?: string;
}

export interface SmsAccount {
  /** The SMS service doesn't know the customer's number. */
  readonly isUnknown?: boolean;
  current?: SmsMembership;
  /** SMS packages that are paid and still valid, but replaced by a newer one. */
  old: readonly SmsMembership[];
  /** Until this day the bank also sends its basic messages to customers without an SMS package. */
  readonly basicUntil: number;
}
