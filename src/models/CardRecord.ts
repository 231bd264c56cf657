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

/** The kinds of second PIN that are active for a card. */
export interface SecondPinType {
  readonly staticPinActivated?: boolean;
  readonly limitedStaticPinActivated?: boolean;
  readonly otpActivated?: boolean;
}

/**
 * A card of the customer, or one of somebody else that he has saved. The latter has only a number, names and, once he
 * has typed it, an expiry date. This object is changed in place, so that screens that show the card see the changes.
 */
export interface CardRecord {
  /** The bank's id for a saved card of somebody else. Meaningless for the customer's own cards. */
  id?: string | number | Date;
  pan: string;
  ownerName?: string;
  nickname?: string;
  /** The number of the customer; only his own cards have it. */
  cif?: string;
  depositNumber?: string;
  /** Year and month, with two digits each, as printed on the card. */
  expireYear?: string;
  expireMonth?: string;
  /** Only the customer's own cards have this date. */
  expirationDate?: number;
  gender?: string;
  type?: CardType;
  status?: CardStatus;
  statusCause?: string;

  /**
   * The available balance of the card's deposit, and (below) its currency. Both are empty while the balance is
   * unknown.
   */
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

/** A request for a new card. Lists of cards show it too. */
export interface CardRequestReportItem {
  requestType: 'REPLICATE' | 'FIRST_ISSUE';
  requestStatus?: 'IN_PROGRESS' | 'REGISTERED' | 'FAILED' | 'DONE' | 'PHYSICAL_ISSUED' | 'REJECTED';
  /** Number of the card to be replaced. */
  previousPan?: string;
  /** True if the new card keeps the old number. */
  samePan?: boolean;
  pan?: string;
  cif?: string;
  title?: string;
  multipurpose?: boolean;
  creationDate?: number;
  addressDto?: { readonly address?: string; readonly postalCode?: string };
}

export type CardListItem = CardRecord | CardRequestReportItem;
