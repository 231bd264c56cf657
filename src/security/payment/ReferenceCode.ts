import type { ServiceCallError } from '#/network/ServiceCallError';
import { isTrouble } from './troubles';

interface Sent {
  readonly order: string;
  readonly code?: string;
  /** The bank was in trouble: whether it has taken the order, only its refusal of the code will tell. */
  readonly isOpen: boolean;
}

/**
 * By the reference code of its preview the bank takes an order once. Until it has said what became of one, the same
 * order goes out with the same code, also when the customer has looked at his statement and comes back to pay.
 */
export class ReferenceCode {
  private sent?: Sent;

  /** Whether the next order needs a new code: with that of a refused one the bank would take it for the same. */
  isUsed = false;

  /**
   * Gives the code with which an order goes out next.
   * @param order what the code stands for.
   * @param fresh that of the latest preview.
   */
  choose(order: string, fresh?: string): string | undefined {
    this.isUsed = false;
    return this.sent?.order === order ? this.sent.code : fresh;
  }

  noteSent(order: string, code?: string): void {
    this.sent = { order, code, isOpen: this.sent?.order === order && this.sent.isOpen };
  }

  noteRefusal({ message }: ServiceCallError): void {
    if (!this.sent || this.sent.isOpen) return;
    if (isTrouble(message)) this.sent = { ...this.sent, isOpen: true };
    else {
      this.isUsed = Boolean(this.sent.code);
      this.sent = undefined;
    }
  }

  /** Called when an order was carried out, or its page is left in doubt. */
  forget(): void {
    this.sent = undefined;
  }
}
