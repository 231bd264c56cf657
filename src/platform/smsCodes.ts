import { findNativeModule } from './nativeModule';

interface RetrieverEvents {
  onSmsReceived: (event: { message: string }) => void;
}
interface ConsentModule {
  listenOTP(): Promise<{ receivedOtpMessage: string }>;
  removeOTPListener(): Promise<void>;
}

/**
 * Native modules in `modules/bank-phone`, only on Android. Both pass the SMS with a code to the app. The retriever
 * recognises it by the app's hash in the message; the consent module asks the customer first. On iOS the customer types
 * the code.
 */
const retriever = findNativeModule<{ startSmsListener(): Promise<void> }, RetrieverEvents>(
  'SmsRetrieverModule',
);
const consent = findNativeModule<ConsentModule>('SmsConsentModule');

export const canReadSmsCodes = (): boolean => Boolean(retriever ?? consent);

/** Calls `onMessage` for each SMS until the returned function is called. */
export function listenToSms(onMessage: (text: string) => void): () => void {
  if (!retriever) return () => undefined;
  // Android waits for one message per call. On phones without this service the customer types the code.
  const lookOut = () => retriever.startSmsListener().catch(() => undefined);
  const subscription = retriever.addListener('onSmsReceived', ({ message }) => {
    void lookOut();
    onMessage(message);
  });
  void lookOut();
  return () => subscription.remove();
}

/** Waits for one SMS that the customer lets the app read. Rejects if he declines or none comes. */
export async function requestSmsConsent(): Promise<string> {
  if (!consent) throw new Error('This phone cannot hand over messages.');
  return (await consent.listenOTP()).receivedOtpMessage;
}

export const stopSmsConsent = (): void => void consent?.removeOTPListener();
