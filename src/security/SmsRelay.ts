import { canReadSmsCodes, requestSmsConsent, stopSmsConsent } from '#/platform/smsCodes';
import { Latest } from '#/utils/Latest';

/** The system asks the customer each time, so it doesn't ask for ever. */
const MOST_REQUESTS = 5;

/** Hands on each SMS that the customer lets the app read. */
export class SmsRelay {
  private requests = 0;
  private readonly turns = new Latest();

  constructor(private readonly onMessage: (text: string) => void) {}

  async start(): Promise<void> {
    if (!canReadSmsCodes()) return;
    // Whoever closed badly may have left his question open.
    stopSmsConsent();
    const isWanted = this.turns.ask();
    do {
      this.requests += 1;
      try {
        const message = await requestSmsConsent();
        if (isWanted()) this.onMessage(message);
      } catch {
        // Declined, or none came: the customer can type the code.
        if (this.requests >= MOST_REQUESTS) return;
      }
    } while (isWanted());
  }

  stop(): void {
    if (this.turns.drop()) stopSmsConsent();
  }
}
