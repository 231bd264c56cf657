import type { BaseScreen } from '#/kit/ui';
import type { BillResult } from '#/models/ReceiptInfo';

export interface FavouriteBill {
  readonly status: boolean;
  readonly title?: string;
}

/** What the receipt screen asks of the body it shows. Each kind offers its part. */
export interface ReceiptBodyHandle {
  /** The body's own lines of the shared text. */
  getTextMessageCustomFields?(): string;
  isFavouriteTransfer?(): Promise<boolean>;
  showFavouriteTransferModal?(isFavourite: boolean): void;
  handleFavouriteContactButton?(isFavourite: boolean): void;
  isFavouriteBill?(bill: BillResult): Promise<FavouriteBill>;
  handleFavouriteBillButton?(isFavourite: boolean): void;
  showAllBills?(screen: BaseScreen): void;
}

export type HoldBody = (body: ReceiptBodyHandle | null) => void;
