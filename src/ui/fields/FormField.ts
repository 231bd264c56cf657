import { i18n, textOf } from '#/i18n';

/** The kinds under which a form sends values. */
export type FormFieldType = 'input' | 'file' | 'table';

/** What a field answers when a form reads it. Each kind adds what only it knows. */
export interface FormFieldValue<Value = unknown> {
  readonly id?: string;
  /** Single values are texts, never bare numbers. */
  readonly value: Value;
  readonly required?: boolean;
  readonly isSecure?: boolean;
  /** What customers read in place of the value, where the two differ. */
  readonly titleValue?: string;
}

/** How server-defined forms read, check and mark a field, whatever its kind. None of it ever throws. */
export interface FormField {
  getValue(): FormFieldValue;
  getType(): FormFieldType;
  /** The message is a key of `i18n.bpms.exceptions`; without one, `setError(false)` clears the error. */
  setError(isError: boolean, errorMessage?: string): void;
  getError(): boolean;
  getErrorMessage(): string | undefined;
  setInputValue?(text: string): void;
}

/** A key without a text shows no error line. */
export const errorText = (key: string | undefined): string | undefined =>
  textOf(i18n.bpms.exceptions, key) || undefined;

/** Switches of `definitionValues` come as a flag, a text or a list with one text. */
export const isOn = (value: unknown): boolean => String(value) === 'true';

/** Where `definitionValues` list texts of which only the first one counts. */
export function firstOf(values: unknown): string | undefined {
  const [first] = Array.isArray(values) ? (values as unknown[]) : [values];
  return first === undefined || first === null || first === '' ? undefined : String(first);
}
