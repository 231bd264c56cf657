import { findNativeModule } from './nativeModule';

interface ErrorUtils {
  setGlobalHandler(handler: (error: unknown, isFatal?: boolean) => void): void;
}

interface HermesInternal {
  enablePromiseRejectionTracker?(options: {
    readonly allRejections: boolean;
    readonly onUnhandled: (id: number, reason: unknown) => void;
  }): void;
}

/** The bank's own module that outlives a failure of native code; its native part is not in this project. */
const nativeErrors = findNativeModule<object, { onNativeError: (event: { message: string }) => void }>(
  'NativeErrorModule',
);

/** Errors of the app's own code that nothing else has caught; replaces an earlier handler. */
export function setErrorHandler(handler: (error: unknown) => void): void {
  const engine = globalThis as unknown as { ErrorUtils: ErrorUtils; HermesInternal?: HermesInternal };
  engine.ErrorUtils.setGlobalHandler((error) => handler(error));
  // Promises that fail unheard would otherwise vanish in a build for customers.
  engine.HermesInternal?.enablePromiseRejectionTracker?.({
    allRejections: true,
    onUnhandled: (_, reason) => handler(reason),
  });
}

/** Failures of native code, as the system describes them. */
export function onNativeError(handler: (description: string) => void): () => void {
  const subscription = nativeErrors?.addListener('onNativeError', ({ message }) => handler(message));
  return () => subscription?.remove();
}
