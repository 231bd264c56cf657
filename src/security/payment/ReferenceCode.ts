import type { ServiceCallError } from '#/network/ServiceCallError';
import { isTrouble } from './troubles';

/**
 * By the reference code of its preview the bank takes an order once. What it has refused for its own trouble goes out
 * with the same code until the bank has said what became of it, also when the customer has looked at his statement or
 * paid something else before he comes back to it.
 */
export class ReferenceCode {
  /** By what they stand for. */
  private readonly open = new Map<string, string>();

  /** Whether the next order needs a new code: with that of a refused one the bank would take it for the same. */
  isUsed = false;

  /**
   * Gives the code with which an order goes out next.
   * @param order what the code stands for.
   * @param fresh that of the latest preview.
   */
  choose(order: string, fresh?: string): string | undefined {
    this.isUsed = false;
    return this.open.get(order) ?? fresh;
  }

  /** Another reason after trouble tells nothing: the bank may find fault with a PIN before it looks at the code. */
  noteRefusal(order: string, { message }: ServiceCallError, code?: string): void {
    if (code && isTrouble(message)) this.open.set(order, code);
    this.isUsed = Boolean(code) && !this.open.has(order);
  }

  /** Called when an order was carried out, or its page is left in doubt. */
  forget(order: string): void {
    this.open.delete(order);
  }
}
