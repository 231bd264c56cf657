import { canReadSmsCodes, requestSmsConsent, stopSmsConsent } from '#/platform/smsCodes';

/** The system asks the customer each time, so it doesn't ask for ever. */
const MOST_WAITS = 5;

/** Hands on each SMS that the customer lets the app read. */
export class SmsRelay {
  private waits = 0;
  private turn?: object;

  constructor(private readonly onMessage: (text: string) => void) {}

  async start(): Promise<void> {
    if (!canReadSmsCodes()) return;
    this.stop();
    const turn = (this.turn = {});
    do {
      this.waits += 1;
      try {
        const message = await requestSmsConsent();
        if (turn === this.turn) this.onMessage(message.replace(/[\r\n]/g, ' '));
      } catch {
        // Declined, or none came: the customer can type the code.
        if (this.waits >= MOST_WAITS) return;
      }
    } while (turn === this.turn);
  }

  stop(): void {
    if (this.turn) stopSmsConsent();
    this.turn = undefined;
  }
}
