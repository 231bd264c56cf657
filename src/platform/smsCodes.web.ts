/** Browsers receive no SMS, so the customer types the codes. */
export const canReadSmsCodes = (): boolean => false;

export const listenToSms = (_onMessage: (text: string) => void): (() => void) => {
  return () => undefined;
};

export const requestSmsConsent = (): Promise<string> =>
  Promise.reject(new Error('A browser receives no messages.'));

export const stopSmsConsent = (): void => undefined;
