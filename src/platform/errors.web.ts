let current: ((error: unknown) => void) | undefined;

export function setErrorHandler(handler: (error: unknown) => void): void {
  if (!current) {
    window.addEventListener('error', ({ error }) => current?.(error));
    window.addEventListener('unhandledrejection', ({ reason }) => current?.(reason));
  }
  current = handler;
}

/** A web page has no native code that could crash. */
export const reportNativeError = async (_report: (description: string) => Promise<void>): Promise<void> =>
  undefined;
