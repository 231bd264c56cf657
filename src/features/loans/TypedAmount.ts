/**
 * What the customer wanted to pay of a debt. A new login closes the sheet on which he typed it; he finds it there
 * again as long as the debt is the same.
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
