import { readTime } from '#/platform/calendar';

// prettier-ignore
const DATE_FIELDS = new Set([
  'membershipExpirationDate', 'creationDate', 'openDate', 'expireDate', 'issueDate', 'startCycleDate',
  'endCycleDate', 'respiteDate', 'firstLoanDate', 'date', 'transactionSentDate', 'transactionDate',
  'expirationDate', 'revivalExpireDate', 'registrationDate', 'statusChangedDate', 'registeredCheckDate',
  'lastStatusDate', 'sheetDate', 'passDate', 'registerDate', 'signDateTime', 'tokenExpireDate',
  'tokenExpirationDate', 'lastStatusChangeDate', 'lastActionDate', 'beginDate', 'endDate', 'payDate',
  'operationDate', 'transferredDate', 'paymentDate', 'createdTime', 'expirationTime', 'mediaExpireDate',
  'estimatedTransferTime', 'currentGroupExpirationDate',
]);

/**
 * Turns the texts of all date fields into milliseconds since 1970, in place and at any depth. An empty text stays,
 * because the bank has left that date blank. Any field with null becomes undefined, as if it were missing.
 */
export function resolveResponseDateFields(value: unknown, isDate = false): unknown {
  if (typeof value === 'string') return isDate && value ? readTime(value) : value;
  if (Array.isArray(value)) {
    for (const element of value) if (typeof element === 'object') resolveResponseDateFields(element);
  } else if (typeof value === 'object' && value !== null) {
    const record = value as Record<string, unknown>;
    for (const name in record) {
      const member = record[name];
      if (typeof member === 'string') {
        if (member && DATE_FIELDS.has(name)) record[name] = readTime(member);
      } else if (member === null) record[name] = undefined;
      else if (typeof member === 'object') resolveResponseDateFields(member);
    }
  }
  return value;
}
