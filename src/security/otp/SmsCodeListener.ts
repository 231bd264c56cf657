import { Keyboard, Platform } from 'react-native';
import { System } from '#/app/System';
import { onAppStateChange } from '#/platform/appLife';
import { listenToSms } from '#/platform/smsCodes';
import { fixPersianString } from '#/utils/text/cleanup';
import { convertNumbersToEnglish } from '#/utils/text/digits';
import { SmsRelay } from './SmsRelay';

/**
 * Makes an SMS comparable with the words that the bank puts before a code: either may contain Persian, Arabic or Latin
 * letters and digits.
 */
const normalize = (text: string): string => convertNumbersToEnglish(fixPersianString(text));

/**
 * Finds the code in an SMS: the first number after the words that the bank puts before a code. Undefined if the SMS
 * doesn't contain these words.
 */
export function findSmsCode(message: string): string | undefined {
  const text = normalize(message);
  for (const marker of System.getInstance().mivoServerConfigs.otpSmsPatterns ?? []) {
    const [, behind] = text.split(normalize(marker), 2);
    if (behind !== undefined) return /[0-9]+/.exec(behind)?.[0] ?? '';
  }
  return undefined;
}

/** All active listeners; the last one was started last. */
let listeners: readonly SmsCodeListener[] = [];

/** Reads codes from SMS, by the method that the bank's configuration names. */
export class SmsCodeListener {
  private end?: () => void;

  constructor(private readonly onCode: (code: string) => void) {}

  start(): void {
    this.stop();
    listeners = [...listeners, this];
    this.end = this.listen();
  }

  stop(): void {
    this.end?.();
    this.end = undefined;
    listeners = listeners.filter((listener) => listener !== this);
  }

  private listen(): () => void {
    if (Platform.OS === 'ios') {
      return onAppStateChange((state) => {
        if (state !== 'active') Keyboard.dismiss();
      });
    }
    if (System.getInstance().clientFeatures.smsInputHandler === 'RETRIEVER') return listenToSms(this.read);
    void this.relay.start();
    return () => this.relay.stop();
  }

  private readonly read = (message: string): void => {
    // Only the field that asked last gets the code: the code for a login or an order must not replace the card's PIN in
    // the next field.
    if (listeners.at(-1) !== this) return;
    const code = findSmsCode(message);
    if (code !== undefined) this.onCode(code);
  };

  private readonly relay = new SmsRelay(this.read);
}
