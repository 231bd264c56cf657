import type { DepositOwnerType, WithdrawalOption } from './depositKinds';

export type CardStatus =
  | 'OK'
  | 'HOT'
  | 'WARM'
  | 'BLOCKED'
  | 'CAPTURED'
  | 'EXPIRED'
  | 'INACTIVE'
  | 'SETTLEMENT'
  | 'CLOSED'
  | 'DISABLE';

export type CardType = 'DEBIT' | 'BONUS' | 'CREDIT' | 'LOAN' | 'GIFT';

/** Which kinds of second PIN a card has. */
export interface SecondPinType {
  readonly staticPinActivated?: boolean;
  readonly limitedStaticPinActivated?: boolean;
  readonly otpActivated?: boolean;
}

/**
 * A card of the customer's own, or somebody's that he keeps at hand; the latter has only a number, names and,
 * once typed, an expiry. Screens that show a card see later changes to its record.
 */
export interface CardRecord {
  /** A server's id for a favourite card; of no meaning for the others. */
  id?: string | number | Date;
  pan: string;
  ownerName?: string;
  nickname?: string;
  /** Customer number: only own cards have one. */
  cif?: string;
  depositNumber?: string;
  /** Two digits each, as printed on the card. */
  expireYear?: string;
  expireMonth?: string;
  /** Of own cards. */
  expirationDate?: number;
  gender?: string;
  type?: CardType;
  status?: CardStatus;
  statusCause?: string;

  /** What can be withdrawn from the card's deposit; both are empty while that is unknown. */
  balance?: string | number;
  balanceCurrency?: string;
  depositCanBeSource?: boolean;
  depositCanBeDestination?: boolean;
  withdrawalOptionstatus?: WithdrawalOption;
  depositOwnerType?: DepositOwnerType;
  depositPersonality?: string;

  epaymentStatus?: string;
  secondOtpStatus?: string;
  otpCardStatus?: string;
  revivalExpireYear?: string;
  revivalExpireMonth?: string;
  revivalExpireDateCount?: number;
  secondPinType?: SecondPinType;
  secondPinEpaymentStatus?: string;
  staticSecondPinActivated?: boolean;
}

/** A card that was asked for; lists show it among the cards. */
export interface CardRequestReportItem {
  requestType: 'REPLICATE' | 'FIRST_ISSUE';
  requestStatus?: 'IN_PROGRESS' | 'REGISTERED' | 'FAILED' | 'DONE' | 'PHYSICAL_ISSUED' | 'REJECTED';
  /** The card to be replaced. */
  previousPan?: string;
  /** The new card keeps the number. */
  samePan?: boolean;
  pan?: string;
  cif?: string;
  title?: string;
  multipurpose?: boolean;
  creationDate?: number;
  addressDto?: { readonly address?: string; readonly postalCode?: string };
}

export type CardListItem = CardRecord | CardRequestReportItem;
