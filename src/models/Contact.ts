import { SessionModel } from './SessionModel';
import type { ContactInfoType, ContactItem } from './TransferDestinationItem';

/** A number under which money reaches a person. */
export interface BankInfoEntry {
  /** The customer's own label. */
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

/** The customer's contact book; unset, it is loaded by its next reader. */
export class Contact extends SessionModel {
  contactList?: Partial<Record<ContactInfoType, ContactItem[]>>;
  contactsGroupByPerson?: readonly ContactPerson[];
}
