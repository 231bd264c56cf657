import { i18n, textOf } from '#/i18n';

/** The reason why nothing was signed. Errors of the phone's certificate module have a `code` too. */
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

/** The error message for a code of the certificate module; undefined if there is no text for it. */
export function describeSigningError(error: unknown): string | undefined {
  return textOf(i18n.digitalSigning.errors, codeOf(error)) || undefined;
}

/**
 * The error message for the number with which the phone's certificate module reports that it got no certificate or
 * didn't recognise the face; undefined if there is no text for it.
 */
export function describeEnrollmentResult(errorCode: number | undefined): string | undefined {
  return textOf(i18n.digitalSigning.errors.enrollResultErrorCodes, `e${errorCode}`) || undefined;
}
