import { AppConstants } from '#/kit/utils';
import type { SignableDocument } from '#/network/apis/KartablApi';

const { STATUS, USER_STATUS } = AppConstants.SIGNABLE_KARTABL;

/** Whether the document waits for this customer's signature: he hasn't answered yet, and nobody has refused. */
export const isWaitingForOwnSignature = ({ status, signatureStatus }: SignableDocument): boolean =>
  signatureStatus === USER_STATUS.UNSIGNED && (status === STATUS.REGISTERED || status === STATUS.SIGNING);

export const shownStatusOf = (document: SignableDocument): string | undefined =>
  isWaitingForOwnSignature(document) ? USER_STATUS.UNSIGNED : document.status;

/**
 * The statuses that each tag of the list stands for. They are compared by the bank's codes, because two of them may
 * have the same text.
 */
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
  // A document that others have signed already may still wait for this customer.
  const isWaiting = tag === USER_STATUS.UNSIGNED && isWaitingForOwnSignature(document);
  return isWaiting || statuses.includes(document.status ?? '');
}
