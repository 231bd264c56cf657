import { findNativeModule } from './nativeModule';

interface ErrorUtils {
  setGlobalHandler(handler: (error: unknown, isFatal?: boolean) => void): void;
}

/** The bank's own module that outlives a failure of native code; its native part is not in this project. */
const nativeErrors = findNativeModule<object, { onNativeError: (event: { message: string }) => void }>(
  'NativeErrorModule',
);

/** Errors of the app's own code that nothing else has caught; replaces an earlier handler. */
export function setErrorHandler(handler: (error: unknown) => void): void {
  (globalThis as unknown as { ErrorUtils: ErrorUtils }).ErrorUtils.setGlobalHandler((error) =>
    handler(error),
  );
}

/** Failures of native code, as the system describes them. */
export function onNativeError(handler: (description: string) => void): () => void {
  const subscription = nativeErrors?.addListener('onNativeError', ({ message }) => handler(message));
  return () => subscription?.remove();
}
