import type { ServerResponse } from 'node:http';

export interface Push {
  /** Without title and body the phone shows nothing, but wakes the app. */
  readonly title?: string;
  readonly body?: string;
  /** Texts alone: push services carry nothing else. */
  readonly data: Readonly<Record<string, string>>;
}

const MOST_WAITING = 100;

/** Stands in for the phones' push services: delivers a message at once, or as soon as the phone connects. */
export class PushService {
  private readonly phones = new Map<string, ServerResponse>();
  private readonly waiting = new Map<string, Push[]>();

  send(token: string, message: Push): void {
    const phone = this.phones.get(token);
    if (phone) {
      phone.write(`data: ${JSON.stringify(message)}\n\n`);
      return;
    }
    const waiting = this.waiting.get(token) ?? [];
    this.waiting.set(token, [...waiting, message].slice(-MOST_WAITING));
  }

  /** The connection stays open, and messages come through it. */
  connect(token: string, phone: ServerResponse): void {
    phone.writeHead(200, { 'Content-Type': 'text/event-stream' });
    phone.flushHeaders();
    this.phones.set(token, phone);
    phone.on('close', () => {
      if (this.phones.get(token) === phone) this.phones.delete(token);
    });
    const waiting = this.waiting.get(token) ?? [];
    this.waiting.delete(token);
    for (const message of waiting) this.send(token, message);
  }

  /** Ends all connections. The phones connect again by themselves. */
  close(): void {
    for (const phone of this.phones.values()) phone.end();
  }
}
