/** The bank's answer after a payment to another organisation. */
export interface PaidService {
  readonly payDate?: number | string;
  readonly amount: string | number;
  readonly currency?: string;
  readonly title?: string;
  readonly switchResponseRRN?: string;
  /** Details from that organisation. `title` is in the bank's language, `foreignTitle` in the other one. */
  readonly outputParameters?: readonly {
    readonly title?: string;
    readonly foreignTitle?: string;
    readonly value?: string;
  }[];
}
