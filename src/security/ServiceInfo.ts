/** The operation that a one-time code confirms. */
export interface ServiceInfo {
  readonly type: string;
  readonly amount?: string | number;
  readonly source: {
    readonly type: 'DEPOSIT' | 'CARD' | 'CHANNEL' | 'KARTABL_ID';
    readonly value?: string | number;
  };
  readonly destination?: {
    readonly type: string;
    readonly value?: string;
    /** Name of the receiver. */
    readonly name?: string;
    /** Whether `value` is a PIN. */
    readonly isSecure?: boolean;
  };
  readonly postalCode?: string;
}

export interface TicketRequestData {
  readonly serviceInfo: ServiceInfo;
}
