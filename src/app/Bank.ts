/** A bank that takes part in the interbank systems. */
export interface SystemBank {
  readonly name: string;
  readonly code: string;
}

/** The bank for which this build is made. */
export class Bank {
  private static instance?: Bank;

  bankId?: string;
  /** How the digits of a deposit number are grouped, as in "xxx-xxx-xxxxxxx-x". */
  depositPattern?: string;
  bankSystemList?: readonly SystemBank[];

  static getInstance(): Bank {
    return (Bank.instance ??= new Bank());
  }
}
