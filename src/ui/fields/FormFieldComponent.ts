import { AppConstants } from '#/app/AppConstants';
import { removeCommasFromAmount } from '#/utils/text/amounts';
import { BaseComponent } from '../base/BaseComponent';
import { errorText, type FormField, type FormFieldType, type FormFieldValue } from './FormField';

export interface FormFieldProps {
  readonly id?: string;
  readonly required?: boolean;
  /** "CONSTANT" makes the field read-only; forms don't read its value then. */
  readonly type?: string;
  /** Absent or 0: no limit. */
  readonly minLength?: number;
  readonly maxLength?: number;
  /** A regular expression that a typed text must match somewhere. */
  readonly validationPattern?: string;
}

/** The patterns come from the bank. An invalid one is ignored, so that the form can still be sent. */
function matches(pattern: string, text: string): boolean {
  try {
    return new RegExp(pattern).test(removeCommasFromAmount(text));
  } catch {
    return true;
  }
}

/**
 * The base class for the fields of server-defined forms. Forms set an error and read it at once, so errors aren't kept
 * in React's state, which updates later.
 */
export abstract class FormFieldComponent<P extends FormFieldProps = FormFieldProps, S = object>
  extends BaseComponent<P, S>
  implements FormField
{
  private isError = false;
  private errorMessage?: string = '';

  abstract getValue(): FormFieldValue;

  getType(): FormFieldType {
    return 'input';
  }

  setError(isError: boolean, errorMessage?: string): void {
    if (isError === this.isError && errorMessage === this.errorMessage) return;
    this.isError = isError;
    this.errorMessage = errorMessage;
    this.forceUpdate();
  }

  getError(): boolean {
    return this.isError;
  }

  getErrorMessage(): string | undefined {
    return this.errorMessage;
  }

  protected clearError(): void {
    this.setError(false, '');
  }

  /**
   * Whether a typed text is to be stored. A text that is too short is stored and marked as wrong. One that is too long
   * is only marked. An empty text is always accepted.
   */
  protected acceptsLength(text: string): boolean {
    const { minLength, maxLength } = this.props;
    if (text !== '' && minLength && text.length < minLength) {
      this.setError(true, AppConstants.BPMS.MIN_LENGTH);
      return true;
    }
    if (maxLength && text.length > maxLength) {
      this.setError(true, AppConstants.BPMS.MAX_LENGTH);
      return false;
    }
    this.clearError();
    return true;
  }

  /** Returns the text, or an empty one if it doesn't match `validationPattern`; the field is marked as wrong then. */
  protected takeMatching(text: string): string {
    const { validationPattern } = this.props;
    if (text === '' || !validationPattern || matches(validationPattern, text)) return text;
    this.setError(true, AppConstants.BPMS.VALIDATION_PATTERN);
    return '';
  }

  protected get isReadOnly(): boolean {
    return this.props.type === AppConstants.BPMS.CONSTANT;
  }

  /** The error, as props for the field's `CustomTextInput`. */
  protected get errorProps(): { displayError: boolean; error?: string } {
    return { displayError: this.isError, error: errorText(this.errorMessage) };
  }
}
