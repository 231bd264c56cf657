/** An operation that needs, or needed, the approval of several people. */
export interface KartablItem {
  readonly kartablId: string;
  /** A key of `i18n.kartabl.serviceNames`. */
  readonly serviceName?: string;
  /** A key of `i18n.kartabl.status`. */
  readonly status?: string;
  readonly creationDate?: number;
  readonly amount?: number;
  readonly currency?: string;
  readonly sourceDepositNumber?: string;
  /** Whether the customer has already opened this item. */
  readonly userViewed?: boolean;
}
