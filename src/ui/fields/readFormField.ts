import { AppConstants } from '#/app/AppConstants';
import { type FormField, type FormFieldType, type FormFieldValue } from './FormField';

/** What a form sends for one field. */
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

/** Whether the field has an error other than "required", which is checked again each time. */
const isWrong = (field: FormField): boolean =>
  field.getError() && field.getErrorMessage() !== AppConstants.BPMS.REQUIRED;

/**
 * Checks one field when the customer confirms a form or a table row. Marks a wrong field and returns "wrong"; otherwise
 * returns its value, or undefined for an optional field that is empty.
 */
export function readFormField(
  field: FormField,
  required: boolean | undefined,
): FormFieldValue | 'wrong' | undefined {
  if (isWrong(field)) return 'wrong';
  const answer = field.getValue();
  // `getValue` also compares the text with the field's `validationPattern`, and may just have marked the field as
  // wrong.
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
