import { findNativeModule } from './nativeModule';

interface RetrieverEvents {
  onSmsReceived: (event: { message: string }) => void;
}
interface ConsentModule {
  listenOTP(): Promise<{ receivedOtpMessage: string }>;
  removeOTPListener(): void;
}

/**
 * The bank's own Android modules that hand over the one SMS with a code: the retriever by the app's hash in
 * the message, the consent module after the customer agreed. Their native part is not in this project; phones
 * without it, and iOS, simply leave typing to the customer.
 */
const retriever = findNativeModule<{ startSmsListener(): Promise<void> }, RetrieverEvents>(
  'SmsRetrieverModule',
);
const consent = findNativeModule<ConsentModule>('SmsConsentModule');

export const canReadSmsCodes = (): boolean => Boolean(retriever ?? consent);

/** Reports each message until the returned function is called. */
export function listenToSms(onMessage: (text: string) => void): () => void {
  if (!retriever) return () => undefined;
  const subscription = retriever.addListener('onSmsReceived', ({ message }) => onMessage(message));
  // A phone without this service leaves the code to be typed.
  retriever.startSmsListener().catch(() => undefined);
  return () => subscription.remove();
}

/** Waits for one message that the customer lets the app read; fails when he declines or none comes. */
export async function requestSmsConsent(): Promise<string> {
  if (!consent) throw new Error('This phone cannot hand over messages.');
  return (await consent.listenOTP()).receivedOtpMessage;
}

export const stopSmsConsent = (): void => consent?.removeOTPListener();
