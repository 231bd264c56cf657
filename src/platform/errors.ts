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

/** Native module in `modules/bank-phone` that reads the system's description of the last crash. */
interface NativeErrorModule {
  read(): Promise<string | null>;
  forget(): Promise<void>;
}

/** Sets the handler of uncaught errors in the app's JavaScript. It replaces an earlier handler. */
export function setErrorHandler(handler: (error: unknown) => void): void {
  const engine = globalThis as unknown as { ErrorUtils: ErrorUtils; HermesInternal?: HermesInternal };
  engine.ErrorUtils.setGlobalHandler((error) => handler(error));
  // In release builds, rejected promises that nobody catches would otherwise vanish without a trace.
  engine.HermesInternal?.enablePromiseRejectionTracker?.({
    allRejections: true,
    onUnhandled: (_, reason) => handler(reason),
  });
}

/**
 * Reports a crash in native code. Such a crash ends the app, so it is reported at a later start, in the system's own
 * description. The description is deleted only after it has been reported.
 */
export async function reportNativeError(report: (description: string) => Promise<void>): Promise<void> {
  const errors = findNativeModule<NativeErrorModule>('NativeErrorModule');
  const description = await errors?.read();
  if (!description) return;
  await report(description);
  await errors?.forget();
}
