import type { PostalAddress } from '#/ui/accounts/CardNewAddressModal';

/** Where the customer wants to have his card: an address that the bank knows, or one that he has typed. */
export interface DeliveryAddress {
  /** The whole address. */
  readonly title: string;
  readonly value: string;
  readonly postalCode: string;
  readonly typed?: PostalAddress;
}
