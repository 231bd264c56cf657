import type { Card, CardRequest, FavouriteCard } from './cards';
import type { Deposit } from './deposits';
import type { Dossier } from './dossiers';
import type { FavouriteBill, FavouriteTransfer } from './favourites';
import type { Loan } from './loans';
import type { MediaMembership, Phone, SmsAccount } from './messageAccounts';
import type { Contact } from './people';
import type { Text } from './texts';

export interface PostalAddress {
  readonly id: string;
  readonly address: Text;
  readonly postalCode: string;
}

export interface Customer {
  readonly cif: string;
  readonly firstName: Text;
  readonly lastName: Text;
  /** LEGAL is a company, for which people act. */
  readonly gender: 'MALE' | 'FEMALE' | 'LEGAL';
  readonly nationalCode: string;
  mobileNumber: string;
  /** Specimen signatures that the bank has on file, by their names in the folder `signatures`. */
  readonly signatures: readonly string[];
  /** Where the bank sends letters and cards. */
  readonly addresses: readonly PostalAddress[];
  /** Username and password are empty until the customer has signed up. */
  username: string;
  password: string;
  /** Logins for other channels than this app, by the channel. */
  readonly otherLogins: Map<string, { readonly username: string; password: string }>;
  /** A password that confirms payments and transfers where the bank asks for it. */
  secondPassword: string;
  /** Second factors of which a login needs one. */
  readonly secondFactors: readonly string[];
  mustChangeUsername: boolean;
  /** Days until the password expires. */
  passwordDays: number;
  permissions: readonly string[];
  lastLogin?: number;
  readonly deposits: Deposit[];
  readonly cards: Card[];
  readonly cardRequests: CardRequest[];
  readonly favourites: FavouriteCard[];
  readonly favouriteTransfers: FavouriteTransfer[];
  readonly favouriteBills: FavouriteBill[];
  /** The deposit and the loan that the dashboard shows first. */
  favouriteDeposit?: string;
  favouriteLoan?: string;
  readonly contacts: Contact[];
  /** The loans are written into the ledger when they are first asked for. */
  loans: () => readonly Loan[];
  readonly dossiers: Dossier[];
  readonly sms: SmsAccount;
  media: MediaMembership;
  phones: readonly Phone[];
  /** Why the customer's certificate was revoked. */
  certificateRevoked?: string;
}
