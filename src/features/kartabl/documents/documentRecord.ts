import { AppConstants } from '#/kit/utils';
import type { CertificateType } from '#/security/CertificateType';

export interface DocumentMember {
  readonly name?: string;
  /** One of `i18n.kartabl.memberRoles`. */
  readonly role?: string;
  /** One of `i18n.kartabl.status.member`. */
  readonly signatureStatus?: string;
  readonly signatureDate?: number;
  readonly note?: string;
}

/** A document that several people sign. */
export interface SignableDocument {
  readonly requestId: string;
  readonly createdTime: number;
  readonly title?: string;
  readonly description?: string;
  readonly groupName?: string;
  readonly expirationTime?: number;
  readonly status?: string;
  /** This customer's own. */
  readonly signatureStatus?: string;
  readonly members?: readonly DocumentMember[];
  readonly allowedCertificateTypes?: readonly CertificateType[];
}

const { STATUS, USER_STATUS } = AppConstants.SIGNABLE_KARTABL;

/** Nobody has said no yet, and this customer has said nothing. */
export const isWaitingForOwnSignature = ({ status, signatureStatus }: SignableDocument): boolean =>
  signatureStatus === USER_STATUS.UNSIGNED && (status === STATUS.REGISTERED || status === STATUS.SIGNING);

export const shownStatusOf = (document: SignableDocument): string | undefined =>
  isWaitingForOwnSignature(document) ? USER_STATUS.UNSIGNED : document.status;

/** What stands under each tag, by the bank's codes: texts may change, or be the same for two of them. */
const TAGGED: Readonly<Record<string, readonly string[]>> = {
  [USER_STATUS.UNSIGNED]: [STATUS.REGISTERED],
  [USER_STATUS.ACCEPTED]: [STATUS.SIGNED],
  [USER_STATUS.REJECTED]: [STATUS.DECLINED, STATUS.DENIED],
  [USER_STATUS.EXPIRED]: [STATUS.EXPIRED],
  [USER_STATUS.CANCELED]: [STATUS.CANCELED, STATUS.CANCELLED],
};

export const TAGS = Object.keys(TAGGED);

export function isTagged(document: SignableDocument, tag: string): boolean {
  const statuses = TAGGED[tag];
  if (!statuses) return true;
  // Others may have signed already.
  const isWaiting = tag === USER_STATUS.UNSIGNED && isWaitingForOwnSignature(document);
  return isWaiting || statuses.includes(document.status ?? '');
}
