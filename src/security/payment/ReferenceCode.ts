/**
 * By the reference code of its preview the bank takes an order once. Until it has said what became of one, the same
 * order goes out with the same code, also when the customer has looked at his statement and comes back to pay.
 */
export class ReferenceCode {
  private sent?: { readonly order: string; readonly code?: string };

  /** The bank has said what became of the order: it would take the next one for the same. */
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
    this.sent = { order, code };
  }

  use(): void {
    this.isUsed = Boolean(this.sent?.code);
    this.sent = undefined;
  }
}
