import { canReadSmsCodes, requestSmsConsent, stopSmsConsent } from '#/platform/smsCodes';
import { Latest } from '#/utils/Latest';

/** Android asks the customer about each SMS, so the app stops asking after this many. */
const MOST_REQUESTS = 5;

/** Passes on each SMS that the customer lets the app read. */
export class SmsRelay {
  private requests = 0;
  private readonly turns = new Latest();

  constructor(private readonly onMessage: (text: string) => void) {}

  async start(): Promise<void> {
    if (!canReadSmsCodes()) return;
    // A field that was closed abnormally may have left its request to read an SMS open.
    stopSmsConsent();
    const isWanted = this.turns.ask();
    do {
      this.requests += 1;
      try {
        const message = await requestSmsConsent();
        if (isWanted()) this.onMessage(message);
      } catch {
        // The customer has declined, or no SMS came. He can still type the code.
        if (this.requests >= MOST_REQUESTS) return;
      }
    } while (isWanted());
  }

  stop(): void {
    if (this.turns.isAsking) stopSmsConsent();
    this.turns.drop();
  }
}
