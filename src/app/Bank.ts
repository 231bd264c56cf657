/** A bank that takes part in the interbank systems. */
export interface SystemBank {
  readonly name: string;
  readonly code: string;
}

/** The bank that this build serves. */
export class Bank {
  private static instance?: Bank;

  bankId?: string;
  /** Groups of a deposit number as runs of "x" with "-" between them. */
  depositPattern?: string;
  bankSystemList?: readonly SystemBank[];

  static getInstance(): Bank {
    return (Bank.instance ??= new Bank());
  }
}
