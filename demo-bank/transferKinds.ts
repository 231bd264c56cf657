import { configurationOf } from './configuration';

type Commission = (amount: number) => number;

/** A commission that is a share of the amount, between two limits in rials. */
const share =
  (part: number, least: number, most: number): Commission =>
  (amount) =>
    Math.min(most, Math.max(least, Math.round(amount * part)));

type Limit = 'ACHMax' | 'RTGSMin' | 'POLMax';
type ReasonSwitch = 'showAchReasons' | 'showRtgsReasons' | 'showNormalTransferReason';

export interface TransferKind {
  readonly path: string;
  /** The name of this kind in the customer's favourite transfers. */
  readonly type: string;
  readonly from: 'CARD' | 'DEPOSIT';
  readonly to: 'CARD' | 'DEPOSIT' | 'IBAN';
  readonly permission: string;
  /**
   * The name of this service in requests for SMS codes and signatures. Transfers from cards have none, since cards have
   * a PIN.
   */
  readonly service?: string;
  /** The name of this service in requests for SMS codes if the transfer is scheduled. */
  readonly scheduledService?: string;
  readonly commission: Commission;
  readonly limit?: Limit;
  /** The setting that makes the app ask for the reason of a transfer; `true` if it always asks. */
  readonly reason?: ReasonSwitch | true;
}

export const TRANSFER_KINDS = {
  cardToCard: {
    path: 'cardToCard',
    type: 'CARD_TO_CARD_TRANSFER',
    from: 'CARD',
    to: 'CARD',
    permission: 'ePayment.FundTransfer',
    commission: share(0.0002, 9_000, 30_000),
  },
  cardToDeposit: {
    path: 'cardToDeposit',
    type: 'CARD_TO_DEPOSIT_TRANSFER',
    from: 'CARD',
    to: 'DEPOSIT',
    permission: 'ePayment.CardToDepositTransfer',
    commission: share(0, 6_000, 6_000),
  },
  cardToIban: {
    path: 'cardToIban',
    type: 'CARD_TO_IBAN_TRANSFER',
    from: 'CARD',
    to: 'IBAN',
    permission: 'ePayment.CardToIbanTransfer',
    commission: share(0.0002, 9_000, 30_000),
  },
  depositToDeposit: {
    path: 'depositToDeposit',
    type: 'NORMAL_TRANSFER',
    from: 'DEPOSIT',
    to: 'DEPOSIT',
    permission: 'normalTransfer',
    service: 'DEPOSIT_TO_DEPOSIT_TRANSFER',
    scheduledService: 'AUTO_TRANSFER',
    commission: share(0, 2_500, 2_500),
    reason: 'showNormalTransferReason',
  },
  depositToCard: {
    path: 'depositToCard',
    type: 'DEPOSIT_TO_CARD_TRANSFER',
    from: 'DEPOSIT',
    to: 'CARD',
    permission: 'ePayment.DepositToCardTransfer',
    service: 'DEPOSIT_TO_CARD_TRANSFER',
    commission: share(0.0002, 9_000, 30_000),
  },
  ach: {
    path: 'depositToIban/ach',
    type: 'ACH_TRANSFER',
    from: 'DEPOSIT',
    to: 'IBAN',
    permission: 'achNormalTransfer',
    service: 'ACH_TRANSFER',
    scheduledService: 'AUTO_ACH_TRANSFER',
    commission: share(0.0001, 3_000, 75_000),
    limit: 'ACHMax',
    reason: 'showAchReasons',
  },
  rtgs: {
    path: 'depositToIban/rtgs',
    type: 'RTGS_TRANSFER',
    from: 'DEPOSIT',
    to: 'IBAN',
    permission: 'rtgsTransfer',
    service: 'RTGS_TRANSFER',
    commission: share(0.0002, 25_000, 350_000),
    limit: 'RTGSMin',
    reason: 'showRtgsReasons',
  },
  pol: {
    path: 'depositToIban/pol',
    type: 'INSTANT_INTERBANK_TRANSFER',
    from: 'DEPOSIT',
    to: 'IBAN',
    permission: 'instantTransfer',
    service: 'POL_TRANSFER',
    commission: share(0.0002, 5_000, 50_000),
    limit: 'POLMax',
    reason: true,
  },
} as const satisfies Readonly<Record<string, TransferKind>>;

interface Settings extends Readonly<Record<ReasonSwitch, boolean | undefined>> {
  readonly user: { readonly transfers: Readonly<Record<Limit, number>> };
  readonly card: { readonly cvv2AndExp: Readonly<Record<'public' | 'private', { readonly show: boolean }>> };
}

/** The settings that the bank has sent to the app. The bank itself applies the same rules. */
export const settingsOf = ({
  configuration,
}: {
  readonly configuration: Readonly<Record<string, unknown>>;
}): Settings => configurationOf('en', configuration).mobileBank as unknown as Settings;
