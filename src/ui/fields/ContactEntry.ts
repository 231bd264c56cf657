import type { ContactInfoType, ContactItem } from '#/models/TransferDestinationItem';

/** A number chosen from the contacts, as fields return it. */
export interface ContactEntry {
  /** The contact's number, whatever its kind: also a card, deposit or IBAN. */
  readonly loanNumber: string;
  readonly contactType: ContactInfoType;
  readonly isContact: true;
}

export const toContactEntry = ({ value, type }: ContactItem): ContactEntry => ({
  loanNumber: value,
  contactType: type,
  isContact: true,
});
