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

/** The field with the bank's own wording of the app's texts. There, null withdraws a text. */
const WORDING = 'file';

/** A copy, since deleting the fields one by one would make every later access to the record slow. */
function withoutNulls(record: Readonly<Record<string, unknown>>): Record<string, unknown> {
  const told: Record<string, unknown> = {};
  for (const name in record) if (record[name] !== null) told[name] = record[name];
  return told;
}

/**
 * Turns the texts of all date fields into milliseconds since 1970, at any depth. Nulls and blank dates are removed from
 * records and lists: some banks send these where others leave something out, and both must mean the same, also in
 * `{ ...known, ...answer }`.
 */
export function resolveResponseDateFields(value: unknown, isDate = false): unknown {
  if (typeof value === 'string') return isDate && value ? readTime(value) : value;
  if (typeof value !== 'object' || value === null) return value;
  if (Array.isArray(value)) {
    const list: unknown[] = value.includes(null) ? value.filter((element) => element !== null) : value;
    for (let at = 0; at < list.length; at++) {
      const element = list[at];
      const resolved = typeof element === 'object' ? resolveResponseDateFields(element) : element;
      // Writing takes long in long lists, so only records that have changed are replaced.
      if (resolved !== element) list[at] = resolved;
    }
    return list;
  }
  const record = value as Record<string, unknown>;
  let hasNulls = false;
  for (const name in record) {
    const member = record[name];
    if (typeof member === 'string') {
      if (!DATE_FIELDS.has(name)) continue;
      record[name] = member ? readTime(member) : null;
      hasNulls ||= !member;
    } else if (member === null) hasNulls = true;
    else if (typeof member === 'object' && name !== WORDING) record[name] = resolveResponseDateFields(member);
  }
  return hasNulls ? withoutNulls(record) : record;
}
