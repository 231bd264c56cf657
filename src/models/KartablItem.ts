/** An operation that waits for several people, or has waited. */
export interface KartablItem {
  readonly kartablId: string;
  /** One of `i18n.kartabl.serviceNames`. */
  readonly serviceName?: string;
  /** One of `i18n.kartabl.status`. */
  readonly status?: string;
  readonly creationDate?: number;
  readonly amount?: number;
  readonly currency?: string;
  readonly sourceDepositNumber?: string;
  /** The customer has opened it. */
  readonly userViewed?: boolean;
}
