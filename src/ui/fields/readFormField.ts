import { AppConstants } from '#/app/AppConstants';
import { type FormField, type FormFieldType, type FormFieldValue } from './FormField';

/** What a form sends of one field. */
export interface FormEntry {
  readonly id?: string;
  readonly type: FormFieldType;
  readonly value: unknown;
  readonly isSecure?: boolean;
}

function isEmpty(value: unknown): boolean {
  if (value === undefined || value === null || value === '') return true;
  return typeof value === 'object' && Object.keys(value).length === 0;
}

/** An error that only the customer can mend; "required" is looked into anew each time. */
const isWrong = (field: FormField): boolean =>
  field.getError() && field.getErrorMessage() !== AppConstants.BPMS.REQUIRED;

/**
 * What a form or a table does with each of its fields on confirmation: it marks the field and answers "wrong", or
 * takes its value, of which an optional field may have none.
 */
export function readFormField(
  field: FormField,
  required: boolean | undefined,
): FormFieldValue | 'wrong' | undefined {
  if (isWrong(field)) return 'wrong';
  const answer = field.getValue();
  // Only now has the field compared its text with its pattern.
  if (isWrong(field)) return 'wrong';
  if (required && isEmpty(answer.value)) {
    field.setError(true, AppConstants.BPMS.REQUIRED);
    return 'wrong';
  }
  field.setError(false);
  return isEmpty(answer.value) ? undefined : answer;
}

export function createFormEntry(field: FormField, { id, value, isSecure }: FormFieldValue): FormEntry {
  const type = field.getType();
  return { id, type, value: type === 'input' && !Array.isArray(value) ? [value] : value, isSecure };
}
