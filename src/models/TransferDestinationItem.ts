export type ContactInfoType = 'CARD' | 'DEPOSIT' | 'IBAN' | 'LOAN';

/** A card, deposit, IBAN or loan that the customer has saved for a contact. */
export interface ContactItem {
  /** Id of the contact. */
  readonly id: string | number;
  readonly fullName: string;
  readonly firstName?: string;
  readonly lastName?: string;
  readonly title?: string;
  readonly type: ContactInfoType;
  readonly value: string;
  readonly local?: unknown;
}

/** A card or deposit of the customer himself as the destination of a transfer. Unlike contacts, it has no `id`. */
export interface OwnDestinationItem {
  readonly id?: undefined;
  readonly isOwn: true;
  readonly type: 'CARD' | 'DEPOSIT';
  readonly value: string;
  readonly fullName: string;
  readonly cardType?: string;
  readonly depositType?: string;
  readonly color?: string;
  readonly nickname?: string;
}

export type TransferDestinationItem = ContactItem | OwnDestinationItem;
