import { SessionModel } from './SessionModel';
import type { ContactInfoType, ContactItem } from './TransferDestinationItem';

/** A card, deposit, IBAN or loan to which money can be sent. */
export interface BankInfoEntry {
  /** The label that the customer has given to this card, deposit, IBAN or loan. */
  readonly title?: string;
  readonly value: string;
  readonly contactInfoType: ContactInfoType;
}

export interface ContactPerson {
  readonly id: string;
  readonly firstName?: string;
  readonly lastName?: string;
  readonly mobileNumber?: string;
  readonly email?: string;
  readonly infoList: readonly BankInfoEntry[];
}

/** The customer's contact book. While its fields are undefined, whoever needs them loads the book. */
export class Contact extends SessionModel {
  contactList?: Partial<Record<ContactInfoType, ContactItem[]>>;
  contactsGroupByPerson?: readonly ContactPerson[];
}
