import { i18n, textOf } from '#/i18n';

/** Why nothing was signed. The phone's certificate module gives its own codes in the same way. */
export class SigningError extends Error {
  override readonly name = 'SigningError';

  constructor(
    readonly code: string,
    options?: ErrorOptions,
  ) {
    super(`Nothing was signed: ${code}.`, options);
  }
}

const codeOf = (error: unknown): string | undefined => {
  const { code } = (error ?? {}) as { code?: unknown };
  return typeof code === 'string' ? code : undefined;
};

/** What the customer reads about a code of the certificate module; none when nobody has a text for it. */
export function describeSigningError(error: unknown): string | undefined {
  return textOf(i18n.digitalSigning.errors, codeOf(error)) || undefined;
}

/** The same for the number with which an enrolment or a face authentication ends. */
export function describeEnrollmentResult(errorCode: number | undefined): string | undefined {
  return textOf(i18n.digitalSigning.errors.enrollResultErrorCodes, `e${errorCode}`) || undefined;
}
