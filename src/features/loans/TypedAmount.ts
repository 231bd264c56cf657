/**
 * Remembers the amount that the customer has typed to pay a debt. A new login closes the sheet with the amount. When
 * the sheet is opened again for the same debt, the amount is filled in.
 */
export class TypedAmount {
  private last?: { readonly debt: string; readonly amount: string };

  find(...debt: readonly unknown[]): string | undefined {
    return this.last?.debt === JSON.stringify(debt) ? this.last.amount : undefined;
  }

  keep(amount: string, ...debt: readonly unknown[]): void {
    this.last = { amount, debt: JSON.stringify(debt) };
  }
}
