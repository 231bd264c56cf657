import type { ContactInfoType, ContactItem } from '#/models/TransferDestinationItem';

/** A number from the contact book, in the form in which pickers offer and return it. */
export interface ContactRow {
  /** Of whatever kind the contact is. */
  readonly loanNumber: string;
  readonly contactType: ContactInfoType;
  readonly isContact: true;
}

export const contactRows = (contacts: readonly ContactItem[] = []): readonly ContactRow[] =>
  contacts.map(({ value, type }) => ({ loanNumber: value, contactType: type, isContact: true }));
