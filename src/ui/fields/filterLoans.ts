import type { LoanRecord } from '#/models/LoanRecord';
import { accepts } from './accepts';
import { isOn } from './FormField';

/** Which loans a form or screen offers. A filter that is absent or empty accepts every loan. */
export interface LoanDefinition {
  readonly LOAN_TYPE?: unknown;
  readonly LOAN_STATUS?: unknown;
  readonly LOAN_BRANCH_CODE?: unknown;
  readonly LOAN_CURRENCY?: unknown;
  /** Used if `LOAN_CURRENCY` is missing. */
  readonly CURRENCY?: unknown;
  /** Accepts only loans that can still be paid, or with "false" only those that can't. */
  readonly PAID_LOAN?: unknown;
  readonly CONTACT_LOAN?: unknown;
}

export function filterLoans(
  loans: readonly LoanRecord[],
  definition: LoanDefinition = {},
): readonly LoanRecord[] {
  const { LOAN_TYPE, LOAN_STATUS, LOAN_BRANCH_CODE, PAID_LOAN } = definition;
  const currencies = definition.LOAN_CURRENCY || definition.CURRENCY;
  // Forms send a boolean, a text or a list with one text.
  const isPayable = String(PAID_LOAN ?? '') === '' ? undefined : isOn(PAID_LOAN);
  return loans.filter(
    ({ type, status, currency, branch, payable = false }) =>
      (isPayable === undefined || payable === isPayable) &&
      accepts(LOAN_TYPE, type) &&
      accepts(LOAN_STATUS, status) &&
      accepts(currencies, currency) &&
      accepts(LOAN_BRANCH_CODE, branch?.code),
  );
}
