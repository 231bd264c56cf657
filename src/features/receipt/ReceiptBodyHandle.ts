import type { BaseScreen } from '#/kit/ui';
import type { BillResult } from '#/models/ReceiptInfo';

export interface FavouriteBill {
  readonly status: boolean;
  readonly title?: string;
}

/**
 * The methods that the receipt screen calls on a receipt's body. Each kind of receipt implements those that it needs.
 */
export interface ReceiptBodyHandle {
  /** The lines that this kind of receipt adds to the text that customers share. */
  getTextMessageCustomFields?(): string;
  isFavouriteTransfer?(): Promise<boolean>;
  showFavouriteTransferModal?(isFavourite: boolean): void;
  handleFavouriteContactButton?(isFavourite: boolean): void;
  isFavouriteBill?(bill: BillResult): Promise<FavouriteBill>;
  handleFavouriteBillButton?(isFavourite: boolean): void;
  showAllBills?(screen: BaseScreen): void;
}

export type HoldBody = (body: ReceiptBodyHandle | null) => void;
