/** The bank's answer after a payment to another organisation. */
export interface PaidService {
  readonly payDate?: number | string;
  readonly amount: string | number;
  readonly currency?: string;
  readonly title?: string;
  readonly switchResponseRRN?: string;
  /**
   * Details from the organisation that was paid. `title` is in the bank's own language, `foreignTitle` in the app's
   * other language.
   */
  readonly outputParameters?: readonly {
    readonly title?: string;
    readonly foreignTitle?: string;
    readonly value?: string;
  }[];
}
