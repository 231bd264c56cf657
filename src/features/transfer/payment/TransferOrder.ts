import type { CardRecord } from '#/models/CardRecord';
import type { DepositRecord } from '#/models/DepositRecord';
import type { KnownFavouriteTransfer } from '#/models/Transfer';
import type { AutomateTransferDetails } from '#/models/TransferParams';
import type { DestinationOwnerInfo } from '#/network/services/customerServices';
import type { TransferKind } from '#/network/services/transferServices';
import type { AccountKind } from '#/utils/transfer/transferKinds';

type Source =
  | { readonly sourceType: 'CARD'; readonly source: CardRecord }
  | { readonly sourceType: 'DEPOSIT'; readonly source: DepositRecord };

/** What the customer wants to be transferred, before he confirms it. */
export type TransferOrder = Source & {
  readonly transferType: TransferKind;
  readonly destinationType: AccountKind;
  readonly destination: string;
  /** Without it the owner is whom the preview names. */
  readonly owner?: Pick<DestinationOwnerInfo, 'firstName' | 'lastName' | 'fullName' | 'paymentStatus'>;
  /** Digits without grouping. */
  readonly amount: string | number;
  readonly currency?: string;
  readonly isAutomateTransfer?: boolean;
  readonly automateTransferDetails?: AutomateTransferDetails;
  /** Lets the receipt know a favourite again without asking the bank. */
  readonly favouriteTransfers?: readonly KnownFavouriteTransfer[];
};

export const sourceNumberOf = (order: Source): string =>
  order.sourceType === 'CARD' ? order.source.pan : order.source.depositNumber;
